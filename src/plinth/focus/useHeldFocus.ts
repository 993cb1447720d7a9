import { type RefObject, useEffect } from 'react';
import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

/** Leads the screen reader to what has opened inside a screen. */
export function useHeldFocus(region: RefObject<HostInstance | null>, isHeld: boolean): void {
  useEffect(() => {
    if (!isHeld || !region.current) return;
    // Android's reader focuses elements only, no groups of them, but starts anew in a part that says it has changed.
    const event = Platform.OS === 'android' ? 'windowStateChange' : 'focus';
    AccessibilityInfo.sendAccessibilityEvent(region.current, event);
  }, [region, isHeld]);
}
