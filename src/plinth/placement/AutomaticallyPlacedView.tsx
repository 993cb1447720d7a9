import type { ComponentProps } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/platform';

import { Z_INDEX } from '../theme/zIndex';

export type AutomaticallyPlacedViewProps = ComponentProps<typeof Animated.View> & {
  placementX: SharedValue<number>;
  placementY: SharedValue<number>;
  /** Added to the position, in px. */
  offsetX?: number;
  offsetY?: number;
};

/** Floats above the screen, modals included, where `useAutomaticPlacement` puts it. */
export function AutomaticallyPlacedView({
  placementX,
  placementY,
  offsetX = 0,
  offsetY = 0,
  style,
  ...props
}: AutomaticallyPlacedViewProps) {
  const position = useAnimatedStyle(() => ({
    transform: [{ translateX: placementX.get() + offsetX }, { translateY: placementY.get() + offsetY }],
  }));
  return <Animated.View {...props} style={[floating, position, style]} />;
}

// With `fixed`, the position counts from the window's corner, even when the page is scrolled.
const floating = [
  { position: 'absolute', top: 0, left: 0, zIndex: Z_INDEX.overModal } as const,
  webOnlyStyles({ position: 'fixed' }),
];
