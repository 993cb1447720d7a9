export {
  MainTabBarItem,
  type MainTabBarItemProps,
  MainTabBarV2,
  type MainTabBarV2Props,
  type MainTabOptions,
  NavbarLinkBadge,
  type NavbarLinkBadgeProps,
} from './MainTabBarV2';
