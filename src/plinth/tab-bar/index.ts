export { MainTabBarItem, type MainTabBarItemProps } from './MainTabBarItem';
export { MainTabBarV2, type MainTabBarV2Props, type MainTabOptions } from './MainTabBarV2';
export { NavbarLinkBadge, type NavbarLinkBadgeProps } from './NavbarLinkBadge';
