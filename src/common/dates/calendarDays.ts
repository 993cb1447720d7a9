import { addDays } from 'date-fns/addDays';
import { endOfTomorrow } from 'date-fns/endOfTomorrow';
import { isAfter } from 'date-fns/isAfter';
import { isSameDay } from 'date-fns/isSameDay';

import { getStoreTime } from './ignoreTimezone';
import type { DateValue } from './orderTimes';

/** Whether it is this day now: at a restaurant, if its hours from UTC are given, or else by the phone's clock. */
export function isToday(value: DateValue, utcOffset?: number): boolean {
  return isSameDay(new Date(value ?? 0), getStoreTime(utcOffset));
}

export function isTomorrow(value: DateValue, utcOffset?: number): boolean {
  return isSameDay(new Date(value ?? 0), addDays(getStoreTime(utcOffset), 1));
}

/** Whether the date lies on any day later than tomorrow. */
export function isDayAfterTomorrow(value: DateValue): boolean {
  return isAfter(new Date(value ?? 0), endOfTomorrow());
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
