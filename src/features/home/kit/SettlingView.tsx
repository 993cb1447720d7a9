import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useReduceMotionStatus } from '@/plinth/loading';

import { type SettlingViewProps, settling } from './settling';

/**
 * Turns and shrinks its content into place, on the thread that draws. Guests who asked for less motion see it in place
 * at once. The animation library isn't loaded before the first screen.
 */
export function SettlingView({ hasArrived, style, ...props }: SettlingViewProps) {
  const isMoving = useReduceMotionStatus() === 'disabled' && hasArrived;
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isMoving) return;
    const { duration, curve } = settling;
    const easing = Easing.bezier(...curve);
    const motion = Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver: true });
    motion.start();
    return () => motion.stop();
  }, [isMoving, progress]);

  const between = <Value extends string | number>(outputRange: readonly Value[]) =>
    progress.interpolate({ inputRange: [0, 1], outputRange });
  const motion = { transform: [{ rotate: between(settling.turn) }, { scale: between(settling.size) }] };
  return <Animated.View style={[style, isMoving && motion]} {...props} />;
}
