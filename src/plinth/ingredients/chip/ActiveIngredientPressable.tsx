/*
 * Draws the pressable pill of a chip and lights its background while the chip is active or
 * hovered. The pill also reserves the room at its right end in which the remove button lies.
 */
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';

import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { SIZES } from '../../theme/sizes';
import { ACTIVE_INGREDIENT_PRESSABLE } from './activeIngredientMetrics';
import type { ChipState } from './ChipState';

export type ActiveIngredientPressableProps = Omit<ComponentProps<typeof TouchableOpacity>, 'style'> &
  ChipState & { style?: StyleProp<ViewStyle> };

/** The pill with the picture and the text. */
export function ActiveIngredientPressable({
  active = false,
  hovered = false,
  style,
  ...props
}: ActiveIngredientPressableProps) {
  // Props come after the role and the opacity, so a caller can replace those, while `style` is
  // merged last and overrides single values of the pill.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      {...props}
      style={[styles.pill, focusRing, (active || hovered) && styles.lit, style]}
    />
  );
}

/**
 * The right padding includes the remove button's width, because that button is positioned
 * absolutely and takes no space in the row.
 */
const { PADDING } = ACTIVE_INGREDIENT_PRESSABLE;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: SIZES[2],
    // A chip without a picture is as high as one with it, and a thumb finds both.
    minHeight: SIZES[11],
    paddingVertical: PADDING.VERTICAL,
    paddingLeft: PADDING.HORIZONTAL,
    paddingRight: PADDING.HORIZONTAL_WITH_BUTTON,
    borderRadius: 64,
  },
  lit: { backgroundColor: COLORS.KALE },
});
