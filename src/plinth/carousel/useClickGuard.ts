import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** A phone ends the touch of what lies under the finger as soon as a drag begins. */
export function useClickGuard(_view: RefObject<HostInstance | null>, _isDragged: SharedValue<boolean>): void {}
