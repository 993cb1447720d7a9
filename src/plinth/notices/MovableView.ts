import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

export type MovableViewProps = Omit<ComponentProps<typeof Animated.View>, 'pointerEvents'> &
  Pick<ViewProps, 'pointerEvents'>;

/** A view that moves smoothly to a new position. Its style needs `transitionProperty` and the like, with text times. */
export const MovableView = Animated.View;
