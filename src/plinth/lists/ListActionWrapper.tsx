/*
 * Frames a row's children and fades in a tint while the row is hovered or pressed, if
 * hasPressableStyles is set. The pressed state has two sources: usePressableState, which is given
 * the frame's ref, and the frame's own touch handlers, which keep isTouched.
 */
import { useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { FadeView } from '../images/FadeView';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { usePressableState } from '../theme/usePressableState';

export type ListActionWrapperProps = ViewProps & {
  /** Tints the row under the pointer or the finger, for a row that can be pressed. */
  hasPressableStyles?: boolean;
};

/** The frame of a row. */
export function ListActionWrapper({ hasPressableStyles = false, style, children, ...props }: ListActionWrapperProps) {
  const frame = useRef<HostInstance>(null);
  const { isHovered, isActive } = usePressableState(frame);
  // What a phone's row knows of itself.
  const [isTouched, setIsTouched] = useState(false);
  // Either source is enough, and a press picks the second tint colour over the one for hovering.
  const isPressed = isActive || isTouched;
  const isTinted = hasPressableStyles && (isHovered || isPressed);
  // A touch that a scroll takes over ends in a cancel, so without that handler the row would stay
  // tinted. Props may replace the touch handlers, but ref follows the spread to keep the hook on
  // this frame.
  return (
    <View
      testID="ot-list-action-wrapper"
      onTouchStart={() => setIsTouched(true)}
      onTouchEnd={() => setIsTouched(false)}
      onTouchCancel={() => setIsTouched(false)}
      {...props}
      ref={frame}
      style={[styles.frame, isTinted && withoutSelection, style]}
    >
      <View style={styles.row}>
        <FadeView show={isTinted} style={[styles.tint, isPressed && styles.pressedTint]} />
        {children}
      </View>
    </View>
  );
}

/**
 * Keeps a press on the web from selecting the row's text while it is tinted.
 */
const withoutSelection = webOnlyStyles({ userSelect: 'none' });

/**
 * Absolute placement keeps the tint from taking room in the row, the negative inset lets it reach
 * a little past the content, and without pointerEvents none it could catch presses meant for the
 * row.
 */
const styles = StyleSheet.create({
  frame: { paddingVertical: SIZES[6] },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  tint: {
    position: 'absolute',
    inset: -SIZES[1],
    borderRadius: RADIUS.small,
    pointerEvents: 'none',
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  pressedTint: { backgroundColor: OPACITY.DARK_KALE.LIGHTEST },
});
