export { AutomaticallyPlacedView, type AutomaticallyPlacedViewProps } from './AutomaticallyPlacedView';
export type { Placement } from './placement';
export { type AutomaticPlacement, useAutomaticPlacement } from './useAutomaticPlacement';
