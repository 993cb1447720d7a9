import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

import { useAppState } from '@/device/useAppState';

import { type ClosestStoreHoursInfo, getClosestStoreHoursInfo } from './getClosestStoreHoursInfo';
import { getNextStoreHoursChange } from './getNextStoreHoursChange';
import type { StoreHours } from './StoreHours';

/** Follows the clock while the screen is looked at: a menu may stay open for longer than its store. */
export function useClosestStoreHoursInfo(hours: StoreHours): ClosestStoreHoursInfo | null {
  const [now, setNow] = useState(Date.now);
  const isFocused = useIsFocused();
  const isAppActive = useAppState() === 'active';
  const nextChange = getNextStoreHoursChange(hours, now);

  useEffect(() => {
    if (!isFocused || !isAppActive) return;
    // A timer may run a moment early. Whatever was missed in the background is made up for at once.
    const timer = setTimeout(() => setNow(Math.max(Date.now(), nextChange)), nextChange - Date.now());
    return () => clearTimeout(timer);
  }, [isFocused, isAppActive, nextChange]);

  return getClosestStoreHoursInfo(hours, now);
}
