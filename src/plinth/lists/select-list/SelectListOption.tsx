/*
 * Renders one radio option as a pill around the caller's children. A press passes the option's
 * value to onSelect without checking isSelected, and the look changes only when the caller passes
 * a new isSelected.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UiEventState } from '../../buttons/isPressy';
import { ChoicePressable } from '../../choices/ChoicePressable';
import { focusRing } from '../../theme/focusRing';
import { getTouchReach } from '../../theme/getTouchReach';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

export type SelectListOptionProps<Value> = {
  value: Value;
  /** For the screen reader. */
  label: string;
  isSelected?: boolean;
  /** Also called for the option that is selected already. */
  onSelect: (value: Value) => void;
  /**
   * The visible content, which doesn't replace label as the accessible name.
   */
  children?: ReactNode;
};

/**
 * Feeds both the pill's minimum height and the touch reach, so a change here keeps them in step.
 */
const HEIGHT = SIZES[10];

export function SelectListOption<Value>({
  value,
  label,
  isSelected = false,
  onSelect,
  children,
}: SelectListOptionProps<Value>) {
  // The later style wins: an option that is selected and hovered gets the touched background.
  return (
    <ChoicePressable
      role="radio"
      checked={isSelected}
      accessibilityLabel={label}
      onPress={() => onSelect(value)}
      style={[styles.pressable, focusRing, getTouchReach(HEIGHT, true)]}
    >
      {({ hovered, pressed }: UiEventState) => (
        <View style={[styles.pill, isSelected && styles.selected, (hovered || pressed) && styles.touched]}>
          {children}
        </View>
      )}
    </ChoicePressable>
  );
}

/**
 * flexShrink 0 keeps an option at its full height in a crowded list.
 */
const styles = StyleSheet.create({
  pressable: { flexShrink: 0, marginHorizontal: SIZES[2], borderRadius: 40 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[2],
    minHeight: HEIGHT,
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[4],
    borderRadius: 40,
  },
  selected: { backgroundColor: OPACITY.KALE.LIGHTEST },
  touched: { backgroundColor: OPACITY.KALE.LIGHTER },
});
