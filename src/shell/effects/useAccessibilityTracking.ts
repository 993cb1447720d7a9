/*
 * Sends two settings of the device, the screen reader and reduced motion, to telemetry as customer
 * properties, and follows their changes until the caller unmounts.
 */
import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { followScreenReader } from '@/device/followScreenReader';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/** Reports the device's accessibility settings, so that we notice whom a change of the app serves badly. */
export function useAccessibilityTracking(): void {
  const { setCustomerProperty } = useTelemetry();

  useEffect(() => {
    const reportScreenReader = (isOn: boolean) => setCustomerProperty('screenReaderEnabled', isOn);
    const reportReducedMotion = (isOn: boolean) => setCustomerProperty('reduceMotionEnabled', isOn);
    // The event tells of changes only, so the value at the start has to be asked for.
    AccessibilityInfo.isReduceMotionEnabled().then(reportReducedMotion);
    const subscriptions = [
      followScreenReader(reportScreenReader),
      AccessibilityInfo.addEventListener('reduceMotionChanged', reportReducedMotion),
    ];
    // Without this, a new `setCustomerProperty` would add a second pair of listeners beside the
    // old one.
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [setCustomerProperty]);
}
