import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

export type ReduceMotionStatus = 'undetermined' | 'disabled' | 'enabled';

let status: ReduceMotionStatus = 'undetermined';
const listeners = new Set<() => void>();

function update(isEnabled: boolean): void {
  status = isEnabled ? 'enabled' : 'disabled';
  for (const listener of listeners) listener();
}

// This is asked once for the whole app, so that later animations know it from their first frame.
AccessibilityInfo.addEventListener('reduceMotionChanged', update);
AccessibilityInfo.isReduceMotionEnabled().then(update, () => update(false));

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the guest asked the device for less motion. Until that is known, nothing should move. */
export function useReduceMotionStatus(): ReduceMotionStatus {
  return useSyncExternalStore(subscribe, () => status);
}
