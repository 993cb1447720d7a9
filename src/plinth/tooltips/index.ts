export { checkIfHasPointerDevice } from './checkIfHasPointerDevice';
export { Tooltip, type TooltipProps } from './Tooltip';
export { TOOLTIP_ARROW_OFFSET, TooltipArrow } from './TooltipArrow';
export { WithTooltip, type WithTooltipProps } from './WithTooltip';
