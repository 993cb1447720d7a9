import { logger } from '@/common/logger/logger';
import { getEnvVars } from '@/common/settings/getEnvVars';

import { describeForLog } from './personalData';

/** A call to an outside service, as its stand-in recorded it. */
interface SentEvent {
  service: string;
  operation: string;
  details: readonly unknown[];
}

const mostKept = 500;
const longestLine = 300;

const log = logger.extend('Sent');
// In tests, these log lines would only hide the failures.
if (process.env.NODE_ENV === 'test') logger.disable('Sent');

const events: SentEvent[] = [];

/** Only builds for guests have this token. There, the events can't be read in the console. */
const isReadable = __DEV__ || !getEnvVars().MIXPANEL_PROJECT_TOKEN;

export function recordSentEvent(event: SentEvent): void {
  if (!isReadable) return;
  events.push(event);
  if (events.length > mostKept) events.shift();
  log.info(`${event.service} ${event.operation} ${describeForLog(event.details)}`.slice(0, longestLine));
}

/** Gives the last recorded calls, oldest first. */
export function readSentEvents(): readonly SentEvent[] {
  return [...events];
}

declare global {
  /** For the console, and for journeys in the browser, which can't import this file. */
  var __telemetry: { readSentEvents: typeof readSentEvents } | undefined;
}

if (isReadable) globalThis.__telemetry = { readSentEvents };
