/*
 * Mounts content as soon as `show` turns true, and unmounts it only once the fade to 0 has
 * finished.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { TRANSITIONS } from '../theme/transitions';
import type { FadeViewProps } from './FadeViewProps';

/** Fades on the thread that draws. The first screen does without the animation library, which loads slowly. */
export function FadeView({ show, duration = TRANSITIONS.base, style, ...props }: FadeViewProps) {
  const isStill = useReduceMotionStatus() === 'enabled';
  // Starts at 0 even when `show` is true at first, so the first appearance fades in too.
  const [opacity] = useState(() => new Animated.Value(0));
  const [isPresent, setIsPresent] = useState(show);
  if (show && !isPresent) setIsPresent(true);

  useEffect(() => {
    const aim = { toValue: show ? 1 : 0, duration: isStill ? 0 : duration, useNativeDriver: true };
    const fade = Animated.timing(opacity, aim);
    // A stopped fade reports `finished` as false. When `show` returns midway through a fade-out,
    // the old fade therefore can't unmount the content.
    fade.start(({ finished }) => finished && setIsPresent(show));
    return () => fade.stop();
  }, [show, duration, isStill, opacity]);

  if (!isPresent) return null;
  return <Animated.View {...props} style={[style, { opacity }, !show && { pointerEvents: 'none' }]} />;
}
