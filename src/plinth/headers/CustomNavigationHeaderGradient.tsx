import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { SIZES } from '../theme/sizes';
import { type GradientAnimation, useGradientAnimation } from './useGradientAnimation';

export type GradientColors = readonly [top: string, bottom: string];

type CustomNavigationHeaderGradientProps = GradientAnimation & { gradientColors: GradientColors };

/** Hangs below the header, over the content. */
export function CustomNavigationHeaderGradient({
  gradientColors: [top, bottom],
  ...animation
}: CustomNavigationHeaderGradientProps) {
  const backgroundImage = `linear-gradient(${top}, ${bottom})`;
  return <Animated.View style={[styles.strip, { backgroundImage }, useGradientAnimation(animation)]} />;
}

const styles = StyleSheet.create({
  // One pixel lies over the header, so that no gap opens between them.
  strip: { position: 'absolute', left: 0, right: 0, bottom: -SIZES[6], height: SIZES[6] + 1, pointerEvents: 'none' },
});
