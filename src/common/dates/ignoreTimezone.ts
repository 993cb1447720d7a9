import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import { logger } from '@/common/logger/logger';

const SCOPE = 'DATE | IGNORE TIMEZONE';

const log = logger.extend(SCOPE);

logger.enable(SCOPE);

const LOCAL_DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}$/;

/**
 * Reads a time of the order API. It is the restaurant's wall-clock time, whatever zone the text names, and the phone
 * shows it unchanged.
 */
export function ignoreTimezone(text: string): Date | undefined {
  const localText = text.slice(0, 19).replace(' ', 'T');
  const date = LOCAL_DATE_TIME.test(localText) ? parseISO(localText) : undefined;
  if (date && isValid(date)) return date;
  log.error(`Unsupported date string ("${text}")`);
}

const HOUR_IN_MS = 60 * 60 * 1000;

/**
 * The time on a restaurant's clock, to compare with what `ignoreTimezone` reads. Without the restaurant's hours from UTC,
 * it is the time on the phone's clock.
 */
export function getStoreTime(utcOffset: number | null | undefined, now: number = Date.now()): Date {
  const phoneTime = new Date(now);
  if (typeof utcOffset !== 'number') return phoneTime;
  return ignoreTimezone(new Date(now + utcOffset * HOUR_IN_MS).toISOString()) ?? phoneTime;
}
