export {
  checkIfHasPointerDevice,
  TOOLTIP_ARROW_OFFSET,
  Tooltip,
  TooltipArrow,
  type TooltipProps,
  WithTooltip,
  type WithTooltipProps,
} from './WithTooltip';
