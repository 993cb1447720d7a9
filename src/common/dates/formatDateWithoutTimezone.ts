import { format } from 'date-fns/format';

import { ignoreTimezone } from './ignoreTimezone';

type DateWithoutTimezone = { dateWithoutTimezone: Date | undefined; formattedDate: string };

export function formatDateWithoutTimezone(text = '', pattern = 'MM/dd/yyyy'): DateWithoutTimezone {
  const dateWithoutTimezone = ignoreTimezone(text);
  return { dateWithoutTimezone, formattedDate: dateWithoutTimezone ? format(dateWithoutTimezone, pattern) : '' };
}
