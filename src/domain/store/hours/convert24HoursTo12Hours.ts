import { getReadableTime } from '@/common/dates/getReadableTime';

import { parseTimeOfDay } from './parseTimeOfDay';

/** "21:00" is read as "9:00pm". A text that is no time stays as it is. */
export function convert24HoursTo12Hours(text: string): string {
  const time = parseTimeOfDay(text);
  return time === undefined ? text : getReadableTime(new Date(2000, 0, 1, 0, 0, 0, time));
}
