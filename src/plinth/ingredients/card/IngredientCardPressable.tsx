/*
 * Lays an invisible button over the whole card and passes each press on twice: to the card through
 * the context, so that the card can show it, and to the caller's own handler.
 */
import { type ComponentProps, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { getSelectedRowState } from '../../pickers/getSelectedRowState';
import { focusRing } from '../../theme/focusRing';
import { RADIUS } from '../../theme/radius';
import { CardContext } from './CardContext';

export type IngredientCardPressableProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & {
  /** While a stepper or a menu is open on the picture: its buttons take the presses, this all others. */
  isNestedElementFocused?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Takes the presses on the whole card. */
export function IngredientCardPressable({
  isNestedElementFocused = false,
  disabled,
  'aria-selected': isSelected = false,
  onPressIn,
  onPressOut,
  style,
  ...props
}: IngredientCardPressableProps) {
  // Outside a card, this setter is the context's default, which does nothing.
  const { setIsPressed } = use(CardContext);
  return (
    <Pressable
      accessibilityRole="button"
      {...getSelectedRowState(isSelected ?? false)}
      {...props}
      disabled={disabled === true}
      onPressIn={(event) => {
        // The card is told first, so it shows the press whatever the caller's handler does.
        setIsPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setIsPressed(false);
        onPressOut?.(event);
      }}
      style={[styles.surface, focusRing, !isNestedElementFocused && styles.above, style]}
    />
  );
}

/**
 * While nothing is open, the raised surface also covers the labels. Without that level, the
 * picture's layer, at level 1, lies above it and its buttons can be reached.
 */
const styles = StyleSheet.create({
  surface: { ...StyleSheet.absoluteFill, borderRadius: RADIUS.large },
  above: { zIndex: 1 },
});
