import { getReadableTime } from '@/common/dates/orderTimes';
import type { RestaurantHoursPeriod } from '@/order-api/schemaTypes.generated';

/** In the order of `Date.getDay()`. */
const WEEK_DAYS = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const;

type WeekDay = (typeof WEEK_DAYS)[number];

export type OpeningHours = Pick<RestaurantHoursPeriod, 'day' | 'start' | 'end'>;

export interface StoreHours {
  /** The regular hours. */
  permanentHours: readonly OpeningHours[];
  /** This week's hours. */
  storeHours: readonly OpeningHours[];
  /** The hours from UTC to the store's clock. Without them, the phone's clock is used. */
  utcOffsetHours?: number;
}

/** The ms from midnight to a time such as "09:30"; undefined for an invalid text. */
function parseTimeOfDay(text = ''): number | undefined {
  const [, hours, minutes] = /^([01]\d|2[0-3]):([0-5]\d)$/.exec(text) ?? [];
  return hours === undefined ? undefined : (Number(hours) * 60 + Number(minutes)) * 60 * 1000;
}

/** Turns "21:00" into "9:00pm". An invalid text stays unchanged. */
export function convert24HoursTo12Hours(text: string): string {
  const time = parseTimeOfDay(text);
  return time === undefined ? text : getReadableTime(new Date(2000, 0, 1, 0, 0, 0, time));
}

interface OpenDay extends Pick<OpeningHours, 'start' | 'end'> {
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

/** The hours that count now: today's until the store closes, then those of the next open day; null without any. */
export function getClosestStoreHoursInfo(
  { permanentHours, storeHours, utcOffsetHours }: StoreHours,
  now: number = Date.now(),
) {
  const { position, time } = readStoreClock(utcOffsetHours, now);
  const days = getOpenDays(storeHours);
  const today = days.find((day) => day.position === position && time <= day.closing);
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

/** Neighbouring days with the same hours; a single day has no `to`. */
export interface TimetableGroup {
  days: { from: WeekDay; to?: WeekDay };
  hours: { from: string; to: string };
}

const hasSameTimes = (one: OpenDay, other: OpenDay) => one.start === other.start && one.end === other.end;

/** Groups neighbouring days. The week begins on Monday here, and its last day isn't joined to its first. */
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

/** The regular hours in rows, and this week's hours where they are shorter. */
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

const HOUR_IN_MS = 60 * 60 * 1000;

export const DAY_IN_MS = 24 * HOUR_IN_MS;

interface StoreClock {
  /** The day's place in the week, from 0 for Sunday. */
  position: number;
  /** In ms since midnight. */
  time: number;
}

/** Weekday and time at the store. Without the store's offset from UTC, the phone's is used. */
export function readStoreClock(utcOffsetHours: number | undefined, now: number): StoreClock {
  const offset = utcOffsetHours ?? -new Date(now).getTimezoneOffset() / 60;
  const wallClock = new Date(now + offset * HOUR_IN_MS);
  return { position: wallClock.getUTCDay(), time: wallClock.getTime() % DAY_IN_MS };
}
