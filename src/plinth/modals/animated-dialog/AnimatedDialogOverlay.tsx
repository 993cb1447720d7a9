/*
 * Draws a black, pressable layer whose opacity follows `show`, and tracks separately whether it
 * may unmount. A change of `show` starts a fade, and the end of a fade out reports back to React,
 * which then renders nothing.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { COLORS } from '../../theme/colors';

export type AnimatedDialogOverlayProps = {
  show: boolean;
  accessibilityLabel?: string;
  dismissModal?: () => void;
};

const FADE = { duration: 300 };

/** Dims the screen above a sheet. It leaves only when it has faded out without being shown again. */
export function AnimatedDialogOverlay({
  show,
  accessibilityLabel = 'Dismiss modal',
  dismissModal,
}: AnimatedDialogOverlayProps) {
  const [isGone, setIsGone] = useState(!show);
  // Set while rendering, so React renders again at once and the overlay is back before the effect
  // starts its fade.
  if (show && isGone) setIsGone(false);
  const opacity = useSharedValue(0);

  useEffect(() => {
    opacity.set(
      withTiming(show ? 0.3 : 0, FADE, (isFinished) => {
        // An interrupted animation reports false here. The callback runs on the UI thread, so the
        // state update must be scheduled.
        if (isFinished && !show) scheduleOnRN(setIsGone, true);
      }),
    );
  }, [show, opacity]);

  if (isGone) return null;
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      onPress={() => dismissModal?.()}
      style={styles.overlay}
    >
      <Animated.View style={[styles.overlay, styles.dim, { opacity }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  dim: { backgroundColor: COLORS.BLACK },
});
