import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { logger } from '@/common/logger/logger';

const SCOPE = 'DATE | IGNORE TIMEZONE';

const log = logger.extend(SCOPE);

logger.enable(SCOPE);

const LOCAL_DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}$/;

/**
 * The order API's times name the wall-clock time at the restaurant, whatever zone they claim to be in: the phone
 * shows that time wherever it is.
 */
export function ignoreTimezone(text: string): Date | undefined {
  const localText = text.slice(0, 19).replace(' ', 'T');
  const date = LOCAL_DATE_TIME.test(localText) ? parseISO(localText) : undefined;
  if (date && isValid(date)) return date;
  log.error(`Unsupported date string ("${text}")`);
}
