import { getDay, type WeekdayMessageId } from './getDay';
import { getMonth } from './getMonth';
import type { MonthMessageId } from './getMonthNames';
import { getReadableTime } from './getReadableTime';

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
