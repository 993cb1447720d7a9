/*
 * Draws one pressable dot of a carousel and fades its colour while the pointer is over it. The
 * hover state drives a timed progress value, and the animated style turns that value into a colour
 * between the idle and the hover colour. The caller decides whether the dot is active and what a
 * press does.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { getCurrentProps } from '../scrollspy/getCurrentProps';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { DotColors } from './dotColors';

type CarouselDotProps = {
  isActive: boolean;
  colors: DotColors;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
};

export function CarouselDot({ isActive, colors, onPress, ...props }: CarouselDotProps) {
  const [isHovered, setIsHovered] = useState(false);
  // Only the hover progress is animated, so a dot that becomes active changes to its new pair of
  // colours without a fade.
  const { idle, hover } = isActive ? colors.active : colors.inactive;
  const hovered = useDerivedValue(() => withTiming(isHovered ? 1 : 0, { duration: TRANSITIONS.base }));
  // Progress 0 gives the idle colour, 1 the hover colour, and 0.5 a mix halfway between. Leaving
  // early fades back from the mix that was reached.
  const color = useAnimatedStyle(() => ({ backgroundColor: interpolateColor(hovered.get(), [0, 1], [idle, hover]) }));
  return (
    <Pressable
      role="button"
      {...props}
      {...getCurrentProps(isActive)}
      onPress={() => !isActive && onPress()}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.pressable, getTouchReach(SIZES[2], true)]}
    >
      <Animated.View style={[styles.dot, color]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { paddingHorizontal: SIZES[1], borderRadius: RADIUS.small, ...focusRing },
  dot: { width: SIZES[2], height: SIZES[2], borderRadius: SIZES[2] },
});
