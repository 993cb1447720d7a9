import { getMonthNames, type MonthMessageId } from './getMonthNames';

/** The message that names a month, counted from 0 for January. */
export function getMonth(index: number): MonthMessageId {
  return getMonthNames()[index] ?? 'general.month.january';
}
