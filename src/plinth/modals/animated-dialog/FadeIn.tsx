/*
 * Renders a view at opacity 0 and animates it to 1 after mounting; `style` comes last, so an
 * opacity in it takes precedence.
 */
import { type ComponentProps, useEffect } from 'react';
import Animated, { Easing, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../../theme/transitions';

export type FadeInProps = ComponentProps<typeof Animated.View> & {
  /** The delay in ms. */
  delay?: number;
  /** The duration in ms. */
  duration?: number;
  easing?: (progress: number) => number;
};

/**
 * Shared by every render: an easing created inline would change the effect's dependencies and
 * restart the delay.
 */
const easeInOut = Easing.inOut(Easing.ease);

/** Fades its content in, once. */
export function FadeIn({ delay = 0, duration = TRANSITIONS.long, easing = easeInOut, style, ...props }: FadeInProps) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(withDelay(delay, withTiming(1, { duration, easing })));
  }, [delay, duration, easing, opacity]);
  return <Animated.View {...props} style={[{ opacity }, style]} />;
}
