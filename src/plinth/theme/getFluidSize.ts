import { Dimensions } from 'react-native';

import { LG } from './breakpoints';

/** Up to here a window is a phone's, and phones all get the small size. */
const GROWTH_START = 480;
/** Sizes grow in steps: a window that is being dragged wider redraws its texts a few times, not at every pixel. */
const STEPS = 16;

/** How far the window has grown from a phone's (0) to a wide desktop's (1). */
export function getWindowGrowth(): number {
  const growth = (Dimensions.get('window').width - GROWTH_START) / (LG.MIN - GROWTH_START);
  return Math.round(Math.min(Math.max(growth, 0), 1) * STEPS) / STEPS;
}

export function getFluidSize(growth: number, smallest: number, largest: number): number {
  return growth === 1 ? largest : smallest + (largest - smallest) * growth;
}
