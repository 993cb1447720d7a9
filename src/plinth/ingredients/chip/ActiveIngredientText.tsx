/*
 * The chip's name on one line, in a light colour while the pill behind it is lit.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import type { ChipState } from './ChipState';

export type ActiveIngredientTextProps = BodyTextProps & ChipState;

export function ActiveIngredientText({ active = false, hovered = false, style, ...props }: ActiveIngredientTextProps) {
  return (
    <BodyText
      sizeMatch={['18']}
      numberOfLines={1}
      {...props}
      style={[styles.text, (active || hovered) && styles.lit, style]}
    />
  );
}

/**
 * Shrinking lets a long name be cut off within the pill instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  text: { flexShrink: 1, color: COLORS.KALE },
  lit: { color: COLORS.CREAM },
});
