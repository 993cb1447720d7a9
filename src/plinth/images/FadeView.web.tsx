import { type ComponentRef, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { TRANSITIONS } from '../theme/transitions';
import type { FadeViewProps } from './FadeViewProps';

/** The browser itself fades the content, so that cards and the first screen don't need the animation library. */
export function FadeView({ show, duration = TRANSITIONS.base, style, ...props }: FadeViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const fade = useRef<Animation>(undefined);
  /** Whether the last fade leads to visible content. The browser reports a reversed fade only after it has begun. */
  const aim = useRef(show);
  const isStill = useReduceMotionStatus() === 'enabled';
  const [isPresent, setIsPresent] = useState(show);
  if (show && !isPresent) setIsPresent(true);

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!isPresent || isStill || !(element instanceof Element)) return;
    // Fades from 0 to the opacity that the style has.
    const animation = element.animate?.([{ opacity: 0 }, {}], { duration, fill: 'backwards' });
    if (!animation) return;
    animation.onfinish = () => setIsPresent(aim.current);
    fade.current = animation;
    aim.current = true;
    return () => {
      animation.cancel();
      fade.current = undefined;
    };
  }, [isPresent, isStill, duration]);

  useEffect(() => {
    // A fade that is reversed midway continues from where it is.
    if (!fade.current) setIsPresent(show);
    else if (aim.current !== show) fade.current.reverse();
    aim.current = show;
  }, [show]);

  if (!isPresent) return null;
  return <View ref={view} {...props} style={[style, !show && { pointerEvents: 'none' }]} />;
}
