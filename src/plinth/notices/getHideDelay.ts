import { calculateEstimatedReadingTimeInMs } from './calculateEstimatedReadingTimeInMs';

/** "auto" gives time to read the text. */
export type AutoHideTimeout = 'auto' | 'never' | number;

const DELAY_WITHOUT_TEXT = 3000;

/** In how many ms a banner goes by itself, if it does. */
export function getHideDelay(timeout: AutoHideTimeout | undefined, text: string | undefined): number | undefined {
  if (timeout === 'auto') return text ? calculateEstimatedReadingTimeInMs(text) : DELAY_WITHOUT_TEXT;
  return timeout === 'never' ? undefined : timeout;
}
