import type { ComponentProps } from 'react';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

import { useReduceMotionStatus } from '@/plinth/loading';

type MovingViewProps = ComponentProps<typeof Animated.View> & { motion: CSSAnimationProperties };

/** An animated view. When the guest asked for less motion, it rests as its style says. */
export function MovingView({ motion, style, ...props }: MovingViewProps) {
  const isStill = useReduceMotionStatus() === 'enabled';
  return <Animated.View style={[style, !isStill && motion]} {...props} />;
}

/** Lets a view fade in. Times are in ms. */
export function fadeIn(duration: number, delay = 0): CSSAnimationProperties {
  return {
    animationName: { from: { opacity: 0 } },
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'backwards',
  };
}
