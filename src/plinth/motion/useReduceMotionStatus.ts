import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

export type ReduceMotionStatus = 'undetermined' | 'disabled' | 'enabled';

let status: ReduceMotionStatus = 'undetermined';
const listeners = new Set<() => void>();

function update(isEnabled: boolean): void {
  status = isEnabled ? 'enabled' : 'disabled';
  for (const listener of listeners) listener();
}

// Asked once for the whole app: whoever moves later knows from the first frame.
AccessibilityInfo.addEventListener('reduceMotionChanged', update);
AccessibilityInfo.isReduceMotionEnabled().then(update, () => update(false));

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether the person asked their device for less motion. Nothing should move before it is determined. */
export function useReduceMotionStatus(): ReduceMotionStatus {
  return useSyncExternalStore(subscribe, () => status);
}
