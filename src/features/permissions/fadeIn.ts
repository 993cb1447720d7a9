import type { CSSAnimationProperties } from 'react-native-reanimated';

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
