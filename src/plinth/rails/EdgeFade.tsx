import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

type EdgeFadeProps = {
  side: 'left' | 'right';
  /** From 0 to 1, such as one of `useEdgeFades`. */
  opacity: SharedValue<number>;
  /** Of the ground into which the row vanishes. */
  color?: string;
  width?: number;
  style?: StyleProp<ViewStyle>;
};

/** Hints at one end of a row that it goes on there. */
export function EdgeFade({ side, opacity, color = COLORS.WHITE, width = 48, style }: EdgeFadeProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const backgroundImage = `linear-gradient(to ${side}, ${OPACITY.WHITE.TRANSPARENT}, ${color})`;
  return <Animated.View style={[styles.edge, { [side]: 0, width, backgroundImage }, style, fade]} />;
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, pointerEvents: 'none' },
});
