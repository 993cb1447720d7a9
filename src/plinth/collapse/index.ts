export { CollapseIndicatorIcon, type CollapseIndicatorIconProps } from './CollapseIndicatorIcon';
export { Collapsible, type CollapsibleProps } from './Collapsible';
