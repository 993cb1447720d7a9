/*
 * Renders one entry of the category strip: it shows the bare name, while screen readers get a
 * sentence around it. Props from the caller come last, so they can replace that label.
 */
import { useIntl } from 'react-intl';

import { Scrollspy, type ScrollspyNavItemProps } from '@/plinth/scrollspy';

type MenuCategoriesGridNavItemProps = Omit<ScrollspyNavItemProps, 'children'> & {
  /** Its name. */
  category: string;
};

export function MenuCategoriesGridNavItem({ category, ...props }: MenuCategoriesGridNavItemProps) {
  const { formatMessage } = useIntl();
  const label = { id: 'tKrtWx', defaultMessage: 'Scroll to the "{category}" category' };
  return (
    <Scrollspy.NavItem accessibilityLabel={formatMessage(label, { category })} {...props}>
      {category}
    </Scrollspy.NavItem>
  );
}
