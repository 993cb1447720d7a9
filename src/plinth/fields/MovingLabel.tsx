/*
 * Moves and scales a label with timed animations. The outer view moves and the inner one scales,
 * so the scale doesn't change the distances `x` and `y`.
 */
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import type { MovingLabelProps } from './MovingLabelProps';
import { LABEL_ANIMATION_CONFIG } from './textFieldConstants';

export function MovingLabel({ x, y, scale, children }: MovingLabelProps) {
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: changeValueWithTiming(x) }, { translateY: changeValueWithTiming(y) }],
  }));
  const size = useAnimatedStyle(() => ({ transform: [{ scale: changeValueWithTiming(scale) }] }));
  return (
    <Animated.View style={place}>
      <Animated.View style={size}>{children}</Animated.View>
    </Animated.View>
  );
}

/**
 * Animated styles call this on the UI thread, so it has to be a worklet.
 */
export function changeValueWithTiming(target: number): number {
  'worklet';
  return withTiming(target, LABEL_ANIMATION_CONFIG);
}
