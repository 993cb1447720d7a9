import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';

export type ReduceMotionStatus = 'undetermined' | 'disabled' | 'enabled';

let status: ReduceMotionStatus = 'undetermined';
const changes = createListeners();

function update(isEnabled: boolean): void {
  status = isEnabled ? 'enabled' : 'disabled';
  changes.tell();
}

// This is asked once for the whole app, so that later animations know it from their first frame.
AccessibilityInfo.addEventListener('reduceMotionChanged', update);
AccessibilityInfo.isReduceMotionEnabled().then(update, () => update(false));

/** Whether the guest asked the device for less motion. Until that is known, nothing should move. */
export function useReduceMotionStatus(): ReduceMotionStatus {
  return useSyncExternalStore(changes.follow, () => status);
}
