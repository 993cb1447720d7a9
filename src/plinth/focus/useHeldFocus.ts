import { type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

/** Moves the screen reader to a region that has opened inside a screen. */
export function useHeldFocus(
  region: RefObject<HostInstance | null>,
  isHeld: boolean,
  _options?: { staysOpen?: boolean },
): void {
  useEffect(() => {
    if (!isHeld || !region.current) return;
    // Android's reader can't focus a group. But it starts again in a region that reports a change of its window.
    const event = Platform.OS === 'android' ? 'windowStateChange' : 'focus';
    AccessibilityInfo.sendAccessibilityEvent(region.current, event);
  }, [region, isHeld]);
}
