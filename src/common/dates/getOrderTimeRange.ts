import { isValid } from 'date-fns/isValid';

import { getReadableTime } from './getReadableTime';
import { getStartAndEndDates } from './getStartAndEndDates';

/** The promised window as texts, both empty while there is no time to show. */
export function getOrderTimeRange(date: Date | null | undefined): { startTime: string; endTime: string } {
  if (!date || !isValid(date)) return { startTime: '', endTime: '' };
  const { startDate, endDate } = getStartAndEndDates(date);
  return { startTime: getReadableTime(startDate), endTime: getReadableTime(endDate) };
}
