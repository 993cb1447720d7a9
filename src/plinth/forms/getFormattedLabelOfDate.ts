import { format } from 'date-fns/format';

import { isToday } from '@/common/dates/calendarDays';

/** A short date such as "Tue, Jan 7". The caller may give another text for today. */
export function getFormattedLabelOfDate({ date, labels }: { date: Date; labels?: { today?: string } }): string {
  return (isToday(date) ? labels?.today : undefined) ?? format(date, 'E, LLL d');
}
