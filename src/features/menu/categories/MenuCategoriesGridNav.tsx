import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { getA11ySelector } from '@/common/accessibility/getA11ySelector';
import { useContainerSpacing } from '@/plinth/container';
import { Scrollspy, type ScrollspyNavProps } from '@/plinth/scrollspy';
import { useResponsive } from '@/plinth/theme';

const selector = getA11ySelector(A11Y_SELECTORS.MENU.NAV);

/** The strip of categories above the dishes. */
export function MenuCategoriesGridNav(props: ScrollspyNavProps) {
  const { isLG } = useResponsive().minWidth;
  const spacing = useContainerSpacing();
  // On the widest screens the header has the page's side spacing itself.
  return <Scrollspy.Nav stagePadding={isLG ? 0 : spacing} {...selector.props} {...props} />;
}
