import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

export type MovableViewProps = Omit<ComponentProps<typeof Animated.View>, 'pointerEvents'> &
  Pick<ViewProps, 'pointerEvents'>;

/** A view that glides to where its style puts it, if that has `transitionProperty` and its kin, with times as text. */
export const MovableView = Animated.View;
