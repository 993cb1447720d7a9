/*
 * Wraps a view in an enabled focus scope and fades it in on mounting.
 */
import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';

import { FocusScope } from '../focus/FocusScope';
import { useAnimatedDialogAnimation } from './useAnimatedDialogAnimation';

/** A page of an `AnimatedDialog`. */
export function AnimatedDialogView({ style, ...props }: ComponentProps<typeof Animated.View>) {
  // `show` is constant, so the page leaves by unmounting, without fading out.
  const transition = useAnimatedDialogAnimation({ show: true });
  return (
    <FocusScope enabled>
      <Animated.View {...props} style={[transition, style]} />
    </FocusScope>
  );
}
