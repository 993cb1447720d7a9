/*
 * Lays a colored layer over a colored ground and swings only the upper layer's opacity, so the
 * ground shows through more or less and the two colors blend without being computed.
 */
import { StyleSheet, View } from 'react-native';

import { SwingingView } from '../motion/SwingingView';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

type LoadingAnimationBackgroundPulseProps = {
  backgroundColor?: string;
  foregroundColor?: string;
  /** The time from one color to the other, in ms. */
  duration?: number;
};

/** A background that changes slowly between two colors. */
export function LoadingAnimationBackgroundPulse({
  backgroundColor = COLORS.DARK_KALE,
  foregroundColor = OPACITY.KALE.DARKER,
  duration = 3000,
}: LoadingAnimationBackgroundPulseProps) {
  return (
    <View style={[styles.ground, { backgroundColor }]}>
      <SwingingView
        swing={{ from: { opacity: 0 }, to: { opacity: 1 }, duration }}
        style={[StyleSheet.absoluteFill, styles.foreground, { backgroundColor: foregroundColor }]}
      />
    </View>
  );
}

/**
 * The ground takes its size from its parent, which therefore needs one. The foreground's own
 * opacity of 0 equals the start of the swing.
 */
const styles = StyleSheet.create({
  ground: { width: '100%', height: '100%' },
  foreground: { opacity: 0 },
});
