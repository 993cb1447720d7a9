import type { ComponentProps } from 'react';
import Animated from 'react-native-reanimated';

import { FocusScope } from '../focus/FocusScope';
import { useAnimatedDialogAnimation } from './useAnimatedDialogAnimation';

/** A page of an `AnimatedDialog` that may be higher than the screen. */
export function AnimatedDialogScrollView({ style, ...props }: ComponentProps<typeof Animated.ScrollView>) {
  const transition = useAnimatedDialogAnimation({ show: true });
  return (
    <FocusScope enabled>
      <Animated.ScrollView {...props} style={[transition, style]} />
    </FocusScope>
  );
}
