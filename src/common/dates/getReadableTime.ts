import { format } from 'date-fns/format';

/** The time of day as guests read it: "3:05pm". */
export function getReadableTime(date: Date): string {
  return format(date, 'h:mmaaa');
}
