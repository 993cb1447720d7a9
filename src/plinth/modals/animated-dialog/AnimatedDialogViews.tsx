import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { FocusScope } from '../../focus/FocusScope';
import { useAnimatedDialogAnimation } from './dialogAnimation';

/** A page of an `AnimatedDialog` that can scroll. */
export function AnimatedDialogScrollView({ style, ...props }: ComponentProps<typeof Animated.ScrollView>) {
  const transition = useAnimatedDialogAnimation({ show: true });
  return (
    <FocusScope enabled>
      <Animated.ScrollView {...props} style={[transition, style]} />
    </FocusScope>
  );
}

export type AnimatedDialogScrollViewMountedProps = ComponentProps<typeof Animated.ScrollView> & {
  show?: boolean;
  /** Whether it is the sheet's current page. Then the focus stays inside. */
  lockFocus?: boolean;
};

/** A page that stays mounted while the sheet shows others. It keeps its state, such as a payment form's input. */
export function AnimatedDialogScrollViewMounted({
  show = false,
  lockFocus = false,
  style,
  ...props
}: AnimatedDialogScrollViewMountedProps) {
  const transition = useAnimatedDialogAnimation({ show });
  return (
    <FocusScope
      enabled={show}
      lockFocus={lockFocus}
      aria-hidden={!lockFocus}
      // Without this, the hidden page would take space from one that fills the screen.
      style={!lockFocus && styles.waiting}
    >
      <Animated.ScrollView {...props} style={[transition, !show && styles.untouchable, style]} />
    </FocusScope>
  );
}

/** A page of an `AnimatedDialog`. */
export function AnimatedDialogView({ style, ...props }: ComponentProps<typeof Animated.View>) {
  const transition = useAnimatedDialogAnimation({ show: true });
  return (
    <FocusScope enabled>
      <Animated.View {...props} style={[transition, style]} />
    </FocusScope>
  );
}

const styles = StyleSheet.create({ waiting: { flexGrow: 0 }, untouchable: { pointerEvents: 'none' } });
