export type {
  ScrollspyNavItemPressableProps,
  ScrollspyNavItemProps,
  ScrollspyNavProps,
  ScrollspyScrollViewProps,
  ScrollspyTargetProps,
} from './Scrollspy';
export { Scrollspy, type ScrollspyOptions, type ScrollspyState, useScrollspy } from './Scrollspy';
