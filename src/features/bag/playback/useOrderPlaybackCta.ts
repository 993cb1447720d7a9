import { useRef } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';
import { interpolate, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

/** Both times are in ms. */
interface Timing {
  /** The time before the button starts to fill. */
  fadeIn: number;
  animationDuration: number;
}

/** Fills the button itself from the left while the guest can still cancel, where there is no separate bar. */
export function useOrderPlaybackCta({ fadeIn, animationDuration }: Timing) {
  const ctaRef = useRef<HostInstance>(null);
  const width = useSharedValue(0);
  const progress = useSharedValue(0);

  const handleOnLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const isFirst = width.get() === 0 && nativeEvent.layout.width > 0;
    width.set(nativeEvent.layout.width);
    if (isFirst) progress.set(withDelay(fadeIn, withTiming(1, { duration: animationDuration })));
  };
  const backgroundAnimatedStyle = useAnimatedStyle(() => ({
    width: interpolate(progress.get(), [0, 1], [0, width.get()]),
  }));

  return { ctaRef, handleOnLayout, backgroundAnimatedStyle };
}
