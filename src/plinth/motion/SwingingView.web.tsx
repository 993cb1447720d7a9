import { type ComponentRef, useEffect, useRef } from 'react';
import { View } from 'react-native';

import { EASE_IN_OUT, type Look, type SwingingViewProps } from './Swing';
import { useReduceMotionStatus } from './useReduceMotionStatus';

/** The browser animates this itself, so that the first screen doesn't need the animation library. */
export function SwingingView({ swing, ...props }: SwingingViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const isMoving = useReduceMotionStatus() === 'disabled';

  useEffect(() => {
    const element: unknown = view.current;
    if (!isMoving || !(element instanceof Element)) return;
    const { from, to, duration, delay = 0, curve = EASE_IN_OUT } = swing;
    // In a browser without `animate`, the view doesn't move.
    const animation = element.animate?.([from, to].map(getKeyframe), {
      duration,
      delay,
      easing: `cubic-bezier(${curve})`,
      direction: 'alternate',
      iterations: Number.POSITIVE_INFINITY,
    });
    return () => animation?.cancel();
  }, [isMoving, swing]);

  return <View ref={view} {...props} />;
}

const getKeyframe = ({ translateY, ...look }: Look): Keyframe =>
  translateY === undefined ? look : { ...look, transform: `translateY(${translateY}px)` };
