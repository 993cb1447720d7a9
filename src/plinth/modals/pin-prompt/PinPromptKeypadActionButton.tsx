/*
 * Draws one key of a keypad, with any content and one of three backgrounds. It keeps no state and
 * reports a press without the event.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

import { DisplayText } from '../../text/DisplayText';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

const grounds = {
  default: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  dark: COLORS.OLIVE,
  caution: COLORS.CAUTION,
} as const;

export type PinPromptKeypadActionButtonProps = PropsWithChildren<{
  /**
   * Names the background only. The content picks its own color, so a dark or caution key should
   * hold light content.
   */
  palette?: keyof typeof grounds;
  accessibilityLabel?: string;
  onPress?: () => void;
}>;

export function PinPromptKeypadActionButton({
  palette = 'default',
  accessibilityLabel,
  onPress,
  children,
}: PinPromptKeypadActionButtonProps) {
  // The key has a fixed height, so the text's growth with the system's font size is limited: at a
  // scale of 2, it grows only by 1.3.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress?.()}
      style={[styles.key, focusRing, { backgroundColor: grounds[palette] }]}
    >
      <DisplayText sizeMatch={['32']} maxFontSizeMultiplier={1.3}>
        {children}
      </DisplayText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  key: { height: SIZES[20], alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.medium },
});
