import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';

import { getStoreTime } from './ignoreTimezone';
import type { DateValue } from './orderTimes';

/** Counts the days from today, by a restaurant's calendar. Without its hours from UTC, the phone's clock counts. */
export function countDaysAhead(value: DateValue, utcOffset?: number | null, now?: number): number {
  return differenceInCalendarDays(new Date(value ?? 0), getStoreTime(utcOffset, now));
}

export function isToday(value: DateValue, utcOffset?: number): boolean {
  return countDaysAhead(value, utcOffset) === 0;
}

export function isTomorrow(value: DateValue, utcOffset?: number): boolean {
  return countDaysAhead(value, utcOffset) === 1;
}

/** Whether the date lies on any day later than tomorrow. */
export function isDayAfterTomorrow(value: DateValue): boolean {
  return countDaysAhead(value) > 1;
}

const months = [
  'general.month.january',
  'general.month.february',
  'general.month.march',
  'general.month.april',
  'general.month.may',
  'general.month.june',
  'general.month.july',
  'general.month.august',
  'general.month.september',
  'general.month.october',
  'general.month.november',
  'general.month.december',
] as const;

export type MonthMessageId = (typeof months)[number];

/** The messages that name the months, January first. */
export function getMonthNames(): readonly MonthMessageId[] {
  return months;
}

/** The app doesn't ask for the year of birth, but the order API requires one: every birthday is sent with this year. */
const PLACEHOLDER_YEAR = '1752';

/** Takes the picker's month and day, such as "3/7"; anything else counts as no birthday. */
export function formatBirthdayForSubmit(monthAndDay: string | null | undefined): string {
  const [month, day] = monthAndDay?.split('/') ?? [];
  return month && day ? [PLACEHOLDER_YEAR, month.padStart(2, '0'), day.padStart(2, '0')].join('-') : '';
}
