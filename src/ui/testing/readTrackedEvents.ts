import { readSentEvents } from '@/services/outside/sentEvents';

/** Gives the app's events since the last call: their names, and their payloads if they have one. */
export function readTrackedEvents(): unknown[][] {
  const events = readSentEvents().filter(({ service, operation }) => service === 'Mixpanel' && operation === 'track');
  const fresh = events.slice(alreadyRead);
  alreadyRead = events.length;
  return fresh.map(({ details }) => details.filter((detail) => detail !== undefined));
}

let alreadyRead = 0;
