import { Scrollspy, type ScrollspyTargetProps } from '@/plinth/scrollspy';
import { theme, useResponsive } from '@/plinth/theme';

/** The part of the grid that belongs to one category. */
export function MenuCategoriesGridCategory({ style, ...props }: ScrollspyTargetProps) {
  const paddingVertical = useResponsive().match([theme.spacing[6], theme.spacing[8]]);
  return <Scrollspy.Target {...props} style={[{ paddingVertical }, style]} />;
}
