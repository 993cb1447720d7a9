export { AutomaticallyPlacedView, type AutomaticallyPlacedViewProps } from './AutomaticallyPlacedView';
export type { Placement } from './Placement';
export { type AutomaticPlacement, useAutomaticPlacement } from './useAutomaticPlacement';
