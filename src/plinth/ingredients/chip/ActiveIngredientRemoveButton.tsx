/*
 * The button at the chip's right end that removes the ingredient; its palette follows the chip's
 * state, not only its own.
 */
import { StyleSheet } from 'react-native';

import { IconLink, type IconLinkProps } from '../../icons/IconLink';
import { ACTIVE_INGREDIENT_PRESSABLE, ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE } from './activeIngredientMetrics';
import type { ChipState } from './ChipState';

export type ActiveIngredientRemoveButtonProps = Omit<IconLinkProps, 'name'> & ChipState;

export function ActiveIngredientRemoveButton({
  active = false,
  hovered = false,
  style,
  ...props
}: ActiveIngredientRemoveButtonProps) {
  // The icon's name comes after the props and stays fixed. A caller can override the size, but the
  // pill's padding still counts with the shared constant.
  return (
    <IconLink
      palette={active || hovered ? 'kale' : 'muted'}
      iconSize={16}
      width={ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE}
      height={ACTIVE_INGREDIENT_REMOVE_BUTTON_SIZE}
      {...props}
      name="IconClose"
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({
  // The frame centres it.
  button: { position: 'absolute', right: ACTIVE_INGREDIENT_PRESSABLE.PADDING.HORIZONTAL },
});
