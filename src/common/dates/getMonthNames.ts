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
