import { isSameDay } from 'date-fns/isSameDay';
import { startOfTomorrow } from 'date-fns/startOfTomorrow';

import type { DateValue } from './DateValue';

export function isTomorrow(value: DateValue): boolean {
  return isSameDay(new Date(value ?? 0), startOfTomorrow());
}
