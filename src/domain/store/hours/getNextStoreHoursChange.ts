import { getOpenDays } from './getOpenDays';
import type { StoreHours } from './StoreHours';
import { DAY_IN_MS, readStoreClock } from './storeClock';

/** The moment when a store's closest hours may become others: as it opens, right after it has closed, or at midnight. */
export function getNextStoreHoursChange({ storeHours, utcOffsetHours }: StoreHours, now: number): number {
  const { position, time } = readStoreClock(utcOffsetHours, now);
  const today = getOpenDays(storeHours).find((day) => day.position === position);
  const changes = today ? [today.opening, today.closing + 1, DAY_IN_MS] : [DAY_IN_MS];
  return now - time + Math.min(...changes.filter((change) => change > time));
}
