import type { OptionLayoutCoordinates } from './getOptionLayoutCoordinates';

/**
 * The row at a distance from the top of the list, or the first or last one when the distance lies beyond them. Past the
 * middle of a row it can round up to the next. An empty list has none: -1.
 */
export function findClosestOptionIndex(
  distance: number,
  coordinates: readonly OptionLayoutCoordinates[],
  shouldRoundToNextOption: boolean,
): number {
  'worklet';
  const lastIndex = coordinates.length - 1;
  const index = coordinates.findIndex(({ end }) => distance <= end);
  const row = coordinates[index];
  if (!row) return lastIndex;
  return shouldRoundToNextOption && distance > row.center ? Math.min(index + 1, lastIndex) : index;
}
