import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ANIMATED_DIALOG_ITEM_TRANSITION } from './animatedDialogConstants';

/** Fades a page in while the sheet takes its height, and out again. */
export function useAnimatedDialogAnimation({ show }: { show: boolean }) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withTiming(show ? 1 : 0, { duration: ANIMATED_DIALOG_ITEM_TRANSITION }));
  }, [show, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}
