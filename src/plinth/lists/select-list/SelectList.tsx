/*
 * Provides a scrolling radio group and the options to fill it, gathered in one object. The
 * container carries the group's role and arrow keys, and a pressed option hands its value to
 * onSelect. The selection comes back only through isSelected, so an option looks unchanged until
 * the caller renders it anew. The object can name the components above their declarations because
 * function declarations are hoisted; as const arrow functions they would fail on load.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { UiEventState } from '../../buttons/isPressy';
import { ChoicePressable } from '../../choices/ChoicePressable';
import { useRadioKeys } from '../../focus/useRadioKeys';
import { Icon, type IconProps } from '../../icons/Icon';
import { BodyText } from '../../text/texts';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { getTouchReach } from '../../theme/pressables';
import { SIZES } from '../../theme/sizes';

/** The parts of a scrolling list of radio options. The caller stores which one is selected. */
export const SelectList = {
  Container: SelectListContainer,
  Option: SelectListOption,
  OptionLabel: SelectListOptionLabel,
  OptionIcon: SelectListOptionIcon,
} as const;

/**
 * The spread comes last, so a caller's width or height replaces the default.
 */
export function SelectListOptionIcon(props: IconProps) {
  return (
    <View>
      <Icon width={SIZES[6]} height={SIZES[6]} {...props} />
    </View>
  );
}

export function SelectListOptionLabel({ children }: { children?: ReactNode }) {
  return (
    <BodyText sizeMatch={['18']} style={styles.label}>
      {children}
    </BodyText>
  );
}

export function SelectListContainer({ children }: { children?: ReactNode }) {
  // Choosing an option may close the list, so the arrow keys only move the focus.
  const group = useRadioKeys({ arrowsChoose: false });
  // The ref and the role are on the inner View, which directly holds the options, and not on the
  // ScrollView around it.
  return (
    <ScrollView>
      <View ref={group} role="radiogroup" style={styles.options}>
        {children}
      </View>
    </ScrollView>
  );
}

export type SelectListOptionProps<Value> = {
  value: Value;
  /** The option's name for the screen reader. */
  label: string;
  isSelected?: boolean;
  /** Also called for the selected option. */
  onSelect: (value: Value) => void;
  /**
   * Drawn inside the pill. The accessible name is set from label, so a visible text has to be
   * given here as well.
   */
  children?: ReactNode;
};

/**
 * Used for both the pill's minimum height and its touch reach, which have to agree.
 */
const HEIGHT = SIZES[10];

export function SelectListOption<Value>({
  value,
  label,
  isSelected = false,
  onSelect,
  children,
}: SelectListOptionProps<Value>) {
  // touched follows selected in the style array, so a selected option that is hovered or pressed
  // shows the touched background.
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
 * The label may shrink, so a long one wraps beside the icon, and minHeight lets the pill grow with
 * it where a fixed height would not.
 */
const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  options: { gap: SIZES[2] },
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
