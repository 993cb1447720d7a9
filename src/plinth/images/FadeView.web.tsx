import { type ComponentRef, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { TRANSITIONS } from '../theme/transitions';
import type { FadeViewProps } from './FadeViewProps';

/** The browser fades by itself: cards and first screens do without the animation library. */
export function FadeView({ show, duration = TRANSITIONS.base, style, ...props }: FadeViewProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const fade = useRef<Animation>(undefined);
  /** Where the last fade leads: the browser tells of a turn only once it has begun. */
  const aim = useRef(show);
  const isStill = useReduceMotionStatus() === 'enabled';
  const [isPresent, setIsPresent] = useState(show);
  if (show && !isPresent) setIsPresent(true);

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!isPresent || isStill || !(element instanceof Element)) return;
    // From nothing to whatever opacity the style has.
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
    // Turning round in the middle of a fade goes on from there.
    if (!fade.current) setIsPresent(show);
    else if (aim.current !== show) fade.current.reverse();
    aim.current = show;
  }, [show]);

  if (!isPresent) return null;
  return <View ref={view} {...props} style={[style, !show && { pointerEvents: 'none' }]} />;
}
