/*
 * Draws a short text in a small colored box. The palette sets the colors of both the box and the
 * text, while the remaining props, `style` included, go to the text and not to the box.
 */
import { StyleSheet, View } from 'react-native';

import { LabelText, type LabelTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';

const palettes = {
  primary: { box: { backgroundColor: COLORS.LIME }, label: { color: COLORS.DARK_KALE } },
  secondary: {
    box: { backgroundColor: OPACITY.TRANSPARENT, borderWidth: 1, borderColor: COLORS.CHARCOAL },
    label: { color: COLORS.DARK_KALE },
  },
  tertiary: { box: { backgroundColor: COLORS.LIGHT }, label: { color: COLORS.DARK_KALE } },
  light: { box: { backgroundColor: COLORS.WHITE }, label: { color: COLORS.KALE } },
  kiwi: { box: { backgroundColor: COLORS.KIWI }, label: { color: COLORS.DARK_KALE } },
} as const;

export type TagLabelProps = LabelTextProps & { palette?: keyof typeof palettes };

/** A label of a word or two on a dish or a list's entry. */
export function TagLabel({ palette = 'primary', size = 2, style, ...props }: TagLabelProps) {
  // Typed as possibly undefined although the key's type rules that out: with an unknown name at
  // run time, the tag keeps its shape and merely lacks the palette's colors.
  const look: (typeof palettes)[keyof typeof palettes] | undefined = palettes[palette];
  return (
    <View style={[styles.box, look?.box]}>
      <LabelText size={size} {...props} style={[styles.label, look?.label, style]} />
    </View>
  );
}

/**
 * `minHeight` instead of a fixed height lets the box grow with enlarged text.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: SIZES[6],
    paddingHorizontal: SIZES[2],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.small,
  },
  label: { paddingTop: 1, textAlign: 'center' },
});
