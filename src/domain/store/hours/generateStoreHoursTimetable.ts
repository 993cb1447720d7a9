import { convert24HoursTo12Hours } from './convert24HoursTo12Hours';
import { getOpenDays, type OpenDay } from './getOpenDays';
import type { OpeningHours } from './StoreHours';
import type { WeekDay } from './WEEK_DAYS';

/** Neighbouring days with the same hours; a single day has no `to`. */
export interface TimetableGroup {
  days: { from: WeekDay; to?: WeekDay };
  hours: { from: string; to: string };
}

const hasSameTimes = (one: OpenDay, other: OpenDay) => one.start === other.start && one.end === other.end;

/** The week begins on Monday here, and its end doesn't join its beginning. */
function foldWeek(days: readonly OpenDay[]): TimetableGroup[] {
  const fromMonday = [...days.filter(({ position }) => position > 0), ...days.filter(({ position }) => position === 0)];
  const groups: TimetableGroup[] = [];
  for (const [index, day] of fromMonday.entries()) {
    const previous = fromMonday[index - 1];
    const latest = groups.at(-1);
    const isNextDay = previous !== undefined && (previous.position + 1) % 7 === day.position;
    if (latest && isNextDay && hasSameTimes(day, previous)) {
      latest.days.to = day.weekDay;
    } else {
      const hours = { from: convert24HoursTo12Hours(day.start), to: convert24HoursTo12Hours(day.end) };
      groups.push({ days: { from: day.weekDay }, hours });
    }
  }
  return groups;
}

/** The regular week in rows, and the present one where it takes something from the regular week. */
export function generateStoreHoursTimetable(
  permanentHours: readonly OpeningHours[],
  storeHours: readonly OpeningHours[],
) {
  const permanentDays = getOpenDays(permanentHours);
  const storeDays = getOpenDays(storeHours);
  const isRegular = (day: OpenDay) =>
    storeDays.some((other) => other.weekDay === day.weekDay && hasSameTimes(other, day));
  return {
    permanentOperatingHoursTimetable: foldWeek(permanentDays),
    storeOperatingHoursTimetable: permanentDays.every(isRegular) ? null : foldWeek(storeDays),
  };
}
