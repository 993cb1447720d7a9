import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { useAppState } from '@/device/useAppState';

import {
  type ClosestStoreHoursInfo,
  DAY_IN_MS,
  getClosestStoreHoursInfo,
  getOpenDays,
  readStoreClock,
  type StoreHours,
} from './storeHours';

/** The hours that matter now. They follow the clock, as a menu may stay open for longer than its store. */
export function useClosestStoreHoursInfo(hours: StoreHours): ClosestStoreHoursInfo | null {
  const [now, setNow] = useState(Date.now);
  const isFocused = useIsFocused();
  const isAppActive = useAppState() === 'active';
  const nextChange = getNextStoreHoursChange(hours, now);

  useEffect(() => {
    if (!isFocused || !isAppActive) return;
    // A timer may run a moment early, hence `max`. Changes that were missed in the background are made up for at once.
    const timer = setTimeout(() => setNow(Math.max(Date.now(), nextChange)), nextChange - Date.now());
    return () => clearTimeout(timer);
  }, [isFocused, isAppActive, nextChange]);

  return getClosestStoreHoursInfo(hours, now);
}

/** The moment when a store's closest hours may become others: as it opens, right after it has closed, or at midnight. */
function getNextStoreHoursChange({ storeHours, utcOffsetHours }: StoreHours, now: number): number {
  const { position, time } = readStoreClock(utcOffsetHours, now);
  const today = getOpenDays(storeHours).find((day) => day.position === position);
  const changes = today ? [today.opening, today.closing + 1, DAY_IN_MS] : [DAY_IN_MS];
  return now - time + Math.min(...changes.filter((change) => change > time));
}
