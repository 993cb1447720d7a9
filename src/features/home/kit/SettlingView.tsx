import Animated, { cubicBezier } from 'react-native-reanimated';

import { useReduceMotionStatus } from '@/plinth/loading';

import { type SettlingViewProps, settling } from './settling';

/** Turns and shrinks into place, on the UI thread. It is in place at once where less motion is asked for. */
export function SettlingView({ hasArrived, style, ...props }: SettlingViewProps) {
  const isMoving = useReduceMotionStatus() === 'disabled';
  const motion = {
    animationName: { from: { transform: settling.from }, to: { transform: settling.to } },
    animationDuration: settling.duration,
    animationTimingFunction: cubicBezier(...settling.curve),
  } as const;
  return <Animated.View style={[style, hasArrived && isMoving && motion]} {...props} />;
}
