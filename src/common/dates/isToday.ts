import { isSameDay } from 'date-fns/isSameDay';

import type { DateValue } from './DateValue';

export function isToday(value: DateValue): boolean {
  return isSameDay(new Date(value ?? 0), new Date());
}
