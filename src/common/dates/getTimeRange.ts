import { addMinutes, subMinutes } from 'date-fns';

import { getReadableTime } from './getReadableTime';

export function getTimeRange(date: Date, minutes: number): { startTime: string; endTime: string } {
  return {
    startTime: getReadableTime(subMinutes(date, minutes)),
    endTime: getReadableTime(addMinutes(date, minutes)),
  };
}
