/*
 * Plays the settling motion with the browser's own `animate` once the content has arrived,
 * provided that reduced motion is off.
 */
import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { useReduceMotionStatus } from '@/plinth/loading';

import { type SettlingViewProps, settling } from './settling';

/** The browser animates this by itself, so that the first screen doesn't need the animation library. */
export function SettlingView({ hasArrived, ...props }: SettlingViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const isMoving = useReduceMotionStatus() === 'disabled';

  // Runs before the browser paints, so the picture isn't seen in place for a moment before it
  // jumps to its turned start.
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!hasArrived || !isMoving || !(element instanceof Element)) return;
    const { turn, size, duration, curve } = settling;
    // Pairs angles and sizes by index: from `rotate(-4deg) scale(1.14)` to `rotate(0deg)
    // scale(1)`.
    const looks = turn.map((angle, index) => ({ transform: `rotate(${angle}) scale(${size[index]})` }));
    const animation = element.animate?.(looks, {
      duration,
      easing: `cubic-bezier(${curve})`,
    });
    return () => animation?.cancel();
  }, [hasArrived, isMoving]);

  return <View ref={view} {...props} />;
}
