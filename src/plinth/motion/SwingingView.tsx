import Animated, { cubicBezier } from 'react-native-reanimated';

import { EASE_IN_OUT, type SwingingViewProps } from './Swing';
import { useReduceMotionStatus } from './useReduceMotionStatus';

/** A view in endless motion on the UI thread. It stands still, as its style has it, where less motion is asked for. */
export function SwingingView({ swing, style, ...props }: SwingingViewProps) {
  const isMoving = useReduceMotionStatus() === 'disabled';
  const motion = {
    animationName: { from: swing.from, to: swing.to },
    animationDuration: swing.duration,
    animationDelay: swing.delay ?? 0,
    animationTimingFunction: cubicBezier(...(swing.curve ?? EASE_IN_OUT)),
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  } as const;
  return <Animated.View style={[style, isMoving && motion]} {...props} />;
}
