import { ScrollspyNav } from './ScrollspyNav';
import { ScrollspyNavItem } from './ScrollspyNavItem';
import { ScrollspyNavItemPressable } from './ScrollspyNavItemPressable';
import { ScrollspyScrollView } from './ScrollspyScrollView';
import { ScrollspyTarget } from './ScrollspyTarget';

/** A long list of sections, and a strip of links that shows which one is being read. See `useScrollspy`. */
export const Scrollspy = {
  Nav: ScrollspyNav,
  NavItem: ScrollspyNavItem,
  NavItemPressable: ScrollspyNavItemPressable,
  ScrollView: ScrollspyScrollView,
  Target: ScrollspyTarget,
};
