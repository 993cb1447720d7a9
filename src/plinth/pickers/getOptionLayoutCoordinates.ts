import { PICKER_OPTION_HEIGHT } from './pickerMetrics';

/** Where a row begins, has its middle and ends, counted from the top of the list. */
export type OptionLayoutCoordinates = { start: number; center: number; end: number };

export function getOptionLayoutCoordinates(_option: unknown, index: number): OptionLayoutCoordinates {
  const start = index * PICKER_OPTION_HEIGHT;
  return { start, center: start + PICKER_OPTION_HEIGHT / 2, end: start + PICKER_OPTION_HEIGHT };
}
