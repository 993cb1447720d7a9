import { AccessibilityInfo } from 'react-native';

/** Tells whether a screen reader is on, now and with every change. */
export function followScreenReader(report: (isOn: boolean) => void): { remove: () => void } {
  AccessibilityInfo.isScreenReaderEnabled().then(report);
  return AccessibilityInfo.addEventListener('screenReaderChanged', report);
}
