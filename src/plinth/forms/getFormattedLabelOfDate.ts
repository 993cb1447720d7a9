import { format } from 'date-fns/format';

import { isToday } from '@/common/dates/calendarDays';

/** A day in short, such as "Tue, Jan 7"; for today the caller may have a word. */
export function getFormattedLabelOfDate({ date, labels }: { date: Date; labels?: { today?: string } }): string {
  return (isToday(date) ? labels?.today : undefined) ?? format(date, 'E, LLL d');
}
