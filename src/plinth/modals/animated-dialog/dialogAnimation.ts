import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { SIZES } from '../../theme/sizes';

/** In ms. The sheet grows and its pages change at the same pace. */
export const ANIMATED_DIALOG_ITEM_TRANSITION = 400;

/** In ms: by then a page stands still at its full height. */
export const ANIMATED_DIALOG_ITEM_TRANSITION_DELAY = 400;

export const ANIMATED_DIALOG_ANIMATION_CONFIG = { duration: ANIMATED_DIALOG_ITEM_TRANSITION };

/** Of a page's body. */
export const ANIMATED_DIALOG_ITEM_PADDING_STYLE = {
  paddingTop: SIZES[18],
  paddingHorizontal: SIZES[4],
  paddingBottom: SIZES[10],
};

/** Fades a page in while the sheet takes its height, and out again. */
export function useAnimatedDialogAnimation({ show }: { show: boolean }) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withTiming(show ? 1 : 0, { duration: ANIMATED_DIALOG_ITEM_TRANSITION }));
  }, [show, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}
