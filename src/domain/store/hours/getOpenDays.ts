import { parseTimeOfDay } from './parseTimeOfDay';
import type { OpeningHours } from './StoreHours';
import { DAY_IN_MS } from './storeClock';
import { WEEK_DAYS, type WeekDay } from './WEEK_DAYS';

export interface OpenDay extends Pick<OpeningHours, 'start' | 'end'> {
  weekDay: WeekDay;
  /** The day's place in the week, from 0 for Sunday. */
  position: number;
  /** In ms since midnight. */
  opening: number;
  closing: number;
}

/** The days on which a store opens, Sunday first. A closed day has no entry, or one without times. */
export function getOpenDays(hours: readonly OpeningHours[]): OpenDay[] {
  return WEEK_DAYS.flatMap((weekDay, position) => {
    const { start = '', end = '' } = hours.findLast(({ day }) => day.toLowerCase() === weekDay) ?? {};
    const opening = parseTimeOfDay(start);
    const closing = parseTimeOfDay(end);
    if (opening === undefined || closing === undefined) return [];
    // A store that closes at "00:00" or later is open for the rest of the day.
    return { weekDay, position, start, end, opening, closing: closing > opening ? closing : DAY_IN_MS };
  });
}
