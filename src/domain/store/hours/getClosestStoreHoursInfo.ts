/*
 * Reduces a week of hours to the one day worth showing, with readable times, marks for deviations
 * from the regular week, and the state at `now`. The clock and the open days share day numbers and
 * milliseconds, so plain comparisons pick the day.
 */
import { convert24HoursTo12Hours } from './convert24HoursTo12Hours';
import { getOpenDays } from './getOpenDays';
import type { StoreHours } from './StoreHours';
import { readStoreClock } from './storeClock';

/** The hours that count now: today's until the store closes, then those of the next open day; null without any. */
export function getClosestStoreHoursInfo(
  { permanentHours, storeHours, utcOffsetHours }: StoreHours,
  now: number = Date.now(),
) {
  const { position, time } = readStoreClock(utcOffsetHours, now);
  const days = getOpenDays(storeHours);
  const today = days.find((day) => day.position === position && time <= day.closing);
  // Relies on the order from Sunday: on Friday (5), with only Monday and Wednesday open, no later
  // day exists and the last search wraps to Monday (1).
  const closest = today ?? days.find((day) => day.position > position) ?? days.find((day) => day.position < position);
  if (!closest) return null;

  const { weekDay, start, end, opening } = closest;
  const regular = getOpenDays(permanentHours).find((day) => day.weekDay === weekDay);
  return {
    weekDay,
    storeHours: {
      start: { hour: convert24HoursTo12Hours(start), isTemporary: start !== regular?.start },
      end: { hour: convert24HoursTo12Hours(end), isTemporary: end !== regular?.end },
    },
    state: {
      isToday: today !== undefined,
      isOpen: today !== undefined && opening <= time,
      isNotYetOpen: today !== undefined && time < opening,
    },
  };
}

export type ClosestStoreHoursInfo = NonNullable<ReturnType<typeof getClosestStoreHoursInfo>>;
