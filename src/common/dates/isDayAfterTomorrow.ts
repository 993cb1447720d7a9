import { endOfTomorrow } from 'date-fns/endOfTomorrow';
import { isAfter } from 'date-fns/isAfter';

import type { DateValue } from './DateValue';

/** Whether the date lies on any day later than tomorrow. */
export function isDayAfterTomorrow(value: DateValue): boolean {
  return isAfter(new Date(value ?? 0), endOfTomorrow());
}
