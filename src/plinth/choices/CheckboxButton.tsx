/*
 * Shows a heading, an optional subheading and a round tick as one pressable row. It holds no
 * state: a press anywhere on the row passes the opposite of isChecked to onChange, and the circle
 * changes when the caller renders it with the new value.
 */
import { StyleSheet, View } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getStateLook } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

export type CheckboxButtonProps = {
  isChecked: boolean;
  isDisabled?: boolean;
  heading: string;
  subheading?: string;
  onChange: (isChecked: boolean) => void;
};

/**
 * The tick stays mounted in each state and is hidden at rest by a transparent color. Only the rest
 * circle has a border, which takes no extra room, because the width and height of a React Native
 * view include its border.
 */
const looks = {
  rest: { circle: { borderWidth: 1, borderColor: COLORS.SPINACH }, tick: OPACITY.TRANSPARENT },
  disabled: { circle: { backgroundColor: OPACITY.DARK_KALE.LIGHTEST }, tick: OPACITY.DARK_KALE.DARK },
  checked: { circle: { backgroundColor: COLORS.SPINACH }, tick: COLORS.WHITE },
};

/** A checkbox as a whole row. */
export function CheckboxButton({ isChecked, isDisabled = false, heading, subheading, onChange }: CheckboxButtonProps) {
  const look = getStateLook(looks, { disabled: isDisabled, checked: isChecked });
  // The hover tint is left out while disabled, so the row doesn't look as if it would react.
  return (
    <ChoicePressable
      role="checkbox"
      checked={isChecked}
      disabled={isDisabled}
      onPress={() => onChange(!isChecked)}
      style={({ hovered, pressed }: UiEventState) => [
        styles.row,
        focusRing,
        (hovered || pressed) && !isDisabled && styles.touched,
      ]}
    >
      <View style={styles.texts}>
        <BodyText sizeMatch={['16']}>{heading}</BodyText>
        {subheading ? <BodyText sizeMatch={['14']}>{subheading}</BodyText> : null}
      </View>
      <View style={[styles.circle, look?.circle]}>
        <Icon name="IconCheck" width={SIZES[6]} height={SIZES[6]} color={look?.tick} />
      </View>
    </ChoicePressable>
  );
}

/**
 * texts takes the free width, which pushes the circle to the row's end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[4],
    paddingHorizontal: SIZES[2],
    paddingVertical: SIZES[6],
    borderRadius: RADIUS.medium,
  },
  touched: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  texts: { flex: 1 },
  circle: {
    width: SIZES[8],
    height: SIZES[8],
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS['3xLarge'],
  },
});
