import { getDecimalsPlacesLength } from '@/common/text/getDecimalsPlacesLength';

import { readNumber } from './readNumber';

export type NumberBounds = {
  /** The bounds hold for every text on the way to a number: with a `min` of 10 no first digit could be typed. */
  min?: number;
  max?: number;
  maxDecimals?: number;
};

/** Whether a text may stand in a number field while it is being typed. */
export function checkIfNumberAccepted(text: string, { min, max, maxDecimals }: NumberBounds): boolean {
  if (text === '-') return true;
  const number = readNumber(text);
  return (
    Number.isFinite(number) &&
    number >= (min ?? Number.NEGATIVE_INFINITY) &&
    number <= (max ?? Number.POSITIVE_INFINITY) &&
    getDecimalsPlacesLength(text) <= (maxDecimals ?? Number.POSITIVE_INFINITY)
  );
}
