import { addMinutes } from 'date-fns/addMinutes';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { subMinutes } from 'date-fns/subMinutes';

import { getMonthNames, type MonthMessageId } from './calendarDays';
import { ignoreTimezone } from './ignoreTimezone';

/** A date, a time in milliseconds or a date text; an absent value counts as 0 ms. */
export type DateValue = Date | number | string | null | undefined;

type DateWithoutTimezone = { dateWithoutTimezone: Date | undefined; formattedDate: string };

export function formatDateWithoutTimezone(text = '', pattern = 'MM/dd/yyyy'): DateWithoutTimezone {
  const dateWithoutTimezone = ignoreTimezone(text);
  return { dateWithoutTimezone, formattedDate: dateWithoutTimezone ? format(dateWithoutTimezone, pattern) : '' };
}

/** The time on the phone's clock, without a word on its zone: what `ignoreTimezone` reads. */
export function formatDateToISOWithoutTimezone(date: Date): string {
  return format(date, "yyyy-MM-dd'T'HH:mm:ss");
}

export function getTimeRange(date: Date, minutes: number): { startTime: string; endTime: string } {
  return {
    startTime: getReadableTime(subMinutes(date, minutes)),
    endTime: getReadableTime(addMinutes(date, minutes)),
  };
}

/** The promised window as two texts; both are empty without a time. */
export function getOrderTimeRange(date: Date | null | undefined): { startTime: string; endTime: string } {
  if (!date || !isValid(date)) return { startTime: '', endTime: '' };
  const { startDate, endDate } = getStartAndEndDates(date);
  return { startTime: getReadableTime(startDate), endTime: getReadableTime(endDate) };
}

const STEP_IN_MS = 5 * 60 * 1000;

const WINDOW_IN_MINUTES = 10;

/** The window in which an order is promised: it opens on the next five-minute mark. */
export function getStartAndEndDates(date: Date): { startDate: Date; endDate: Date } {
  const startDate = new Date(Math.ceil(date.getTime() / STEP_IN_MS) * STEP_IN_MS);
  return { startDate, endDate: addMinutes(startDate, WINDOW_IN_MINUTES) };
}

/** The time of day as guests read it: "3:05pm". */
export function getReadableTime(date: Date): string {
  return format(date, 'h:mmaaa');
}

type FormatMessage = (id: WeekdayMessageId | MonthMessageId) => string;

type DayDateTimeYear = { day: string; date: string; time: string; year: string };

export function getDayDateTimeYear(formatMessage: FormatMessage, date: Date): DayDateTimeYear {
  return {
    day: formatMessage(getDay(date.getDay())),
    date: `${formatMessage(getMonth(date.getMonth()))} ${date.getDate()}`,
    time: getReadableTime(date),
    year: String(date.getFullYear()),
  };
}

/** The message that names a month, counted from 0 for January. */
export function getMonth(index: number): MonthMessageId {
  return getMonthNames()[index] ?? 'general.month.january';
}

const weekdays = [
  'general.weekday.sunday',
  'general.weekday.monday',
  'general.weekday.tuesday',
  'general.weekday.wednesday',
  'general.weekday.thursday',
  'general.weekday.friday',
  'general.weekday.saturday',
] as const;

type WeekdayMessageId = (typeof weekdays)[number];

/** The message that names a weekday, counted from 0 for Sunday. */
export function getDay(index: number): WeekdayMessageId {
  return weekdays[index] ?? 'general.weekday.monday';
}
