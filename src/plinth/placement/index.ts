export { AutomaticallyPlacedView, type AutomaticallyPlacedViewProps } from './AutomaticallyPlacedView';
export type { Placement } from './useAutomaticPlacement';
export { type AutomaticPlacement, useAutomaticPlacement } from './useAutomaticPlacement';
