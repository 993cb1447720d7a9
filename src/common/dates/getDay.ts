const weekdays = [
  'general.weekday.sunday',
  'general.weekday.monday',
  'general.weekday.tuesday',
  'general.weekday.wednesday',
  'general.weekday.thursday',
  'general.weekday.friday',
  'general.weekday.saturday',
] as const;

export type WeekdayMessageId = (typeof weekdays)[number];

/** The message that names a weekday, counted from 0 for Sunday. */
export function getDay(index: number): WeekdayMessageId {
  return weekdays[index] ?? 'general.weekday.monday';
}
