import { addMinutes } from 'date-fns/addMinutes';
import { subMinutes } from 'date-fns/subMinutes';

import { getReadableTime } from './getReadableTime';

export function getTimeRange(date: Date, minutes: number): { startTime: string; endTime: string } {
  return {
    startTime: getReadableTime(subMinutes(date, minutes)),
    endTime: getReadableTime(addMinutes(date, minutes)),
  };
}
