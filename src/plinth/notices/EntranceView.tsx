import Animated, { cubicBezier } from 'react-native-reanimated';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { ENTRANCE_CURVE, ENTRANCE_DURATION, type EntranceViewProps } from './EntranceViewProps';

/**
 * Moves into its place once, on the UI thread. First it waits until the app knows whether the guest wants less motion.
 * If so, it doesn't move.
 */
export function EntranceView({
  from,
  duration = ENTRANCE_DURATION,
  curve = ENTRANCE_CURVE,
  style,
  ...props
}: EntranceViewProps) {
  const status = useReduceMotionStatus();
  const motion = {
    animationName: { from },
    animationDuration: duration,
    animationTimingFunction: cubicBezier(...curve),
  };
  return (
    <Animated.View style={[style, status === 'undetermined' && from, status === 'disabled' && motion]} {...props} />
  );
}
