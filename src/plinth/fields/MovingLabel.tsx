import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { changeValueWithTiming } from './changeValueWithTiming';
import type { MovingLabelProps } from './MovingLabelProps';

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
