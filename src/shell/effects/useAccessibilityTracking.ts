import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

import { useTelemetry } from '@/domain/telemetry/telemetry';

/** Tells analytics how the device is set up for its owner, so that we see whom a change serves badly. */
export function useAccessibilityTracking(): void {
  const { setCustomerProperty } = useTelemetry();

  useEffect(() => {
    const reportScreenReader = (isOn: boolean) => setCustomerProperty('screenReaderEnabled', isOn);
    const reportReducedMotion = (isOn: boolean) => setCustomerProperty('reduceMotionEnabled', isOn);
    AccessibilityInfo.isScreenReaderEnabled().then(reportScreenReader);
    AccessibilityInfo.isReduceMotionEnabled().then(reportReducedMotion);
    const subscriptions = [
      AccessibilityInfo.addEventListener('screenReaderChanged', reportScreenReader),
      AccessibilityInfo.addEventListener('reduceMotionChanged', reportReducedMotion),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [setCustomerProperty]);
}
