import { isSameDay, startOfTomorrow } from 'date-fns';

import type { DateValue } from './DateValue';

export function isTomorrow(value: DateValue): boolean {
  return isSameDay(new Date(value ?? 0), startOfTomorrow());
}
