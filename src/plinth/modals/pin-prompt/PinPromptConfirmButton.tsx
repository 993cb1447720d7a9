/*
 * Draws the button that ends a PIN dialog, with white text on a colored bar. It keeps no state and
 * passes a press on to the caller.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

import { DisplayText } from '../../text/DisplayText';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

/** A bar along the bottom of the dialog, with the dialog's corners. */
export function PinPromptConfirmButton({ children, onPress }: PropsWithChildren<{ onPress?: () => void }>) {
  // The wrapper drops the press event, so the callback gets no arguments, and without a callback a
  // press does nothing. Only the bottom corners are rounded, so the bar has to be the dialog's
  // last row.
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress?.()} style={[styles.bar, focusRing]}>
      <DisplayText sizeMatch={['32']} style={styles.label}>
        {children}
      </DisplayText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    paddingVertical: SIZES[6],
    paddingHorizontal: SIZES[4],
    borderBottomStartRadius: RADIUS.large,
    borderBottomEndRadius: RADIUS.large,
    backgroundColor: COLORS.KALE,
  },
  label: { color: COLORS.WHITE },
});
