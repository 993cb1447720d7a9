import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { SIZES } from '../theme/sizes';

export type RunningLineProps = {
  children: ReactNode;
  /** In px per second. */
  speed?: number;
  gap?: number;
  paused?: boolean;
};

/** Moves its content sideways without end. A second copy follows the first, so that there is no gap. */
export function RunningLine({ children, speed = 60, gap = SIZES[4], paused = false }: RunningLineProps) {
  const [width, setWidth] = useState(0);
  const translateX = useSharedValue(0);
  const isRunning = useReduceMotionStatus() === 'disabled' && !paused && width > 0;

  useEffect(() => {
    if (!isRunning) return;
    const totalWidth = width + 2 * gap;
    const runOver = (distance: number) =>
      withTiming(-totalWidth, { duration: (distance / speed) * 1000, easing: Easing.linear });
    // Both copies look the same, so the jump from the second to the first isn't visible.
    const jumpBack = withTiming(0, { duration: 0 });
    const distanceLeft = Math.max(0, totalWidth + translateX.get());
    translateX.set(withSequence(runOver(distanceLeft), jumpBack, withRepeat(runOver(totalWidth), -1)));
    return () => cancelAnimation(translateX);
  }, [isRunning, width, gap, speed, translateX]);

  const motion = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  const rowStyle = [styles.row, { gap }];
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.row, { gap: 2 * gap }, motion]}>
        <View style={rowStyle} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width || width)}>
          {children}
        </View>
        {width > 0 && (
          <View aria-hidden importantForAccessibility="no-hide-descendants" style={rowStyle}>
            {children}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  // The row is as wide as its content, even in a narrower frame.
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', flexShrink: 0 },
});
