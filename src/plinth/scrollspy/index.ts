export { Scrollspy } from './Scrollspy';
export type { ScrollspyNavProps } from './ScrollspyNav';
export type { ScrollspyNavItemProps } from './ScrollspyNavItem';
export type { ScrollspyNavItemPressableProps } from './ScrollspyNavItemPressable';
export type { ScrollspyScrollViewProps } from './ScrollspyScrollView';
export type { ScrollspyTargetProps } from './ScrollspyTarget';
export { type ScrollspyOptions, type ScrollspyState, useScrollspy } from './useScrollspy';
