import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import { useReduceMotionStatus } from '../motion/useReduceMotionStatus';
import { type ModalAnimatedContentProps, SLIDE_IN_TIME, SLIDE_OUT_TIME } from './ModalAnimatedContentProps';

const BELOW = 'translateY(100vh)';
// Both curves are exponential.
const arrival = { duration: SLIDE_IN_TIME, easing: 'cubic-bezier(0.16, 1, 0.3, 1)' };
const departure = { duration: SLIDE_OUT_TIME, easing: 'cubic-bezier(0.7, 0, 0.84, 0)' };

/** The browser itself moves the sheet. Many first screens have a dialog, and so needn't load the animation library. */
export function ModalAnimatedContent({ isModalShown, isAnimated, style, ...props }: ModalAnimatedContentProps) {
  const view = useRef<HostInstance>(null);
  const motion = useRef<Animation>(undefined);
  const isMoving = useReduceMotionStatus() === 'disabled' && isAnimated;

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!isMoving || !(isModalShown || motion.current) || !(element instanceof Element)) return;
    // When the direction changes, the new animation starts at the current position.
    const here = motion.current?.playState === 'running' ? getComputedStyle(element).transform : undefined;
    motion.current?.cancel();
    motion.current = isModalShown
      ? element.animate?.([{ transform: here ?? BELOW }, { transform: 'none' }], arrival)
      : element.animate?.([{ transform: here ?? 'none' }, { transform: BELOW }], departure);
  }, [isModalShown, isMoving]);

  return <View ref={view} {...props} style={[style, isMoving && !isModalShown && below]} />;
}

const below = webOnlyStyles({ transform: BELOW });
