import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { SIZES } from '../../theme/sizes';

/** The time in ms in which the sheet changes its height, and its pages fade. */
export const ANIMATED_DIALOG_ITEM_TRANSITION = 400;

/** The time in ms after which a page has its full height. */
export const ANIMATED_DIALOG_ITEM_TRANSITION_DELAY = 400;

export const ANIMATED_DIALOG_ANIMATION_CONFIG = { duration: ANIMATED_DIALOG_ITEM_TRANSITION };

/** The padding of a page's content. */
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
