import type { RefObject } from 'react';
import type { HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

/** A phone cancels the touch on a button when a drag begins, so there is no press to stop. */
export function useClickGuard(_view: RefObject<HostInstance | null>, _isDragged: SharedValue<boolean>): void {}
