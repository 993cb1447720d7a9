import { PICKER_OPTION_HEIGHT } from './pickerMetrics';

const SLOWEST_FLICK = 100;

/** How far a wheel rolls on after its release: one row for every 100 px per second. */
export function calculateMomentumScrollDistance(velocity: number): number {
  'worklet';
  return Math.abs(velocity) <= SLOWEST_FLICK ? 0 : (velocity / SLOWEST_FLICK) * PICKER_OPTION_HEIGHT;
}
