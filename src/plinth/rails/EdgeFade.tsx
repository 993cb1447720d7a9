import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

type EdgeFadeProps = {
  side: 'left' | 'right';
  /** A value from 0 to 1, such as one of `useEdgeFades`. */
  opacity: SharedValue<number>;
  /** The color of the background, to which the row fades. */
  color?: string;
  width?: number;
  style?: StyleProp<ViewStyle>;
};

/** A fade at one end of a row, which shows that there is more. */
export function EdgeFade({ side, opacity, color = COLORS.WHITE, width = 48, style }: EdgeFadeProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const backgroundImage = `linear-gradient(to ${side}, ${OPACITY.WHITE.TRANSPARENT}, ${color})`;
  return <Animated.View style={[styles.edge, { [side]: 0, width, backgroundImage }, style, fade]} />;
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0, zIndex: 1, pointerEvents: 'none' },
});
