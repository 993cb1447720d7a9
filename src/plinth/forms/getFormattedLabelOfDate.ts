import { format } from 'date-fns/format';

import { countDaysAhead } from '@/common/dates/calendarDays';

interface LabelOptions {
  date: Date;
  labels?: { today?: string };
  /** The present time. A component that stays open has to give it, as its texts only change with their inputs. */
  now?: number;
}

/** A short date such as "Tue, Jan 7". The caller may give another text for today. */
export function getFormattedLabelOfDate({ date, labels, now }: LabelOptions): string {
  const isToday = countDaysAhead(date, undefined, now) === 0;
  return (isToday ? labels?.today : undefined) ?? format(date, 'E, LLL d');
}
