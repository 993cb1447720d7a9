import type { ComponentProps } from 'react';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';

import { useReduceMotionStatus } from '@/plinth/loading';

type MovingViewProps = ComponentProps<typeof Animated.View> & { motion: CSSAnimationProperties };

/** A view with its motion, or at rest as its style has it where the guest asked for less motion. */
export function MovingView({ motion, style, ...props }: MovingViewProps) {
  const isStill = useReduceMotionStatus() === 'enabled';
  return <Animated.View style={[style, !isStill && motion]} {...props} />;
}

/** The motion of what appears, in ms. */
export function fadeIn(duration: number, delay = 0): CSSAnimationProperties {
  return {
    animationName: { from: { opacity: 0 } },
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'backwards',
  };
}
