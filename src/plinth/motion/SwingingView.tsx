import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { EASE_IN_OUT, type Look, type SwingingViewProps } from './Swing';
import { useReduceMotionStatus } from './useReduceMotionStatus';

/**
 * A view in endless motion, on the thread that draws. When the guest asked for less motion, it rests as its style says.
 * The first screen has such a view, so this doesn't use the animation library, which takes long to load.
 */
export function SwingingView({ swing, style, ...props }: SwingingViewProps) {
  const { from, to, duration, delay = 0, curve = EASE_IN_OUT } = swing;
  const isMoving = useReduceMotionStatus() === 'disabled';
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!isMoving) return;
    const ease = Easing.bezier(...curve);
    const begin = -delay / duration;
    // The thread that draws can repeat only one motion, so this one goes back and forth.
    const easing = (time: number) => ease(1 - Math.abs(1 - modulo(begin + 2 * time, 2)));
    const motion = Animated.timing(progress, { toValue: 1, duration: 2 * duration, easing, useNativeDriver: true });
    const loop = Animated.loop(motion);
    // It would go on from where the last one stopped, and swing less far.
    loop.reset();
    loop.start();
    return () => loop.stop();
  }, [isMoving, progress, duration, delay, curve]);

  return <Animated.View style={[style, isMoving && getMotion(progress, from, to)]} {...props} />;
}

const modulo = (value: number, divisor: number) => ((value % divisor) + divisor) % divisor;

function getMotion(progress: Animated.Value, from: Look, to: Look) {
  const { translateY, ...look } = Object.fromEntries(
    Object.entries(from).map(([name, start]) => {
      const outputRange = [start, to[name as keyof Look] ?? start];
      return [name, progress.interpolate<number | string>({ inputRange: [0, 1], outputRange })];
    }),
  );
  return translateY ? { ...look, transform: [{ translateY }] } : look;
}
