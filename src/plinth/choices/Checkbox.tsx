/*
 * Puts a box and optional text into one pressable, so a press on either toggles it. The checked
 * state belongs to the caller: a press reports the opposite value to onChange, and the look
 * changes only once the new checked comes back as a prop. The pressable's hover and press state
 * goes both to the row's styles and to CheckboxIcon, which draws the box alone and can be used
 * without the row.
 */
import type { ReactNode } from 'react';
import { type PressableProps, StyleSheet, View } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { Icon } from '../icons/Icon';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getStateLook, getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

/**
 * Drives both the drawn width and height and the touch reach of an unboxed row, so the two stay in
 * step.
 */
export const CHECKBOX_SIZE = SIZES[6];

export const CHECKBOX_ICON_SIZE = SIZES[4];

export const CHECKBOX_COLOR = COLORS.KALE;

export const CHECKBOX_ICON_COLOR = COLORS.WHITE;

export const CHECKBOX_DISABLED_COLOR = COLORS.GRAY;

export const CHECKBOX_HOVER_COLOR = OPACITY.KALE.LIGHTEST;

export type CheckboxProps = Pick<PressableProps, 'accessibilityLabel' | 'onBlur' | 'testID'> & {
  checked?: boolean;
  /** Where the box stands beside a text of several lines. */
  alignment?: 'center' | 'start';
  /** Gives the box and its text a tinted background. */
  isBoxed?: boolean;
  disabled?: boolean;
  /** The text beside the box. */
  children?: ReactNode;
  /**
   * Gets the wanted state, not the present one: a press on an unchecked box calls it with true.
   */
  onChange: (isChecked: boolean) => void;
};

export function Checkbox({
  checked = false,
  alignment = 'center',
  isBoxed = false,
  disabled = false,
  children,
  onChange,
  ...props
}: CheckboxProps) {
  // Later styles win: a boxed row that is both checked and disabled gets the tint and then the
  // faded background over it. A boxed row has its padding instead of getTouchReach.
  return (
    <ChoicePressable
      {...props}
      role="checkbox"
      checked={checked}
      disabled={disabled}
      onPress={() => onChange(!checked)}
      style={({ hovered, pressed }: UiEventState) => [
        styles.row,
        alignment === 'start' && styles.start,
        focusRing,
        isBoxed ? styles.boxed : getTouchReach(CHECKBOX_SIZE),
        isBoxed && (checked || hovered || pressed) && styles.tinted,
        isBoxed && disabled && styles.faded,
      ]}
    >
      {({ hovered, pressed }: UiEventState) => {
        // A press counts as hovering, so a finger brings the same look as a pointer. Boolean turns
        // a missing hovered into false.
        const isTouched = Boolean(hovered || pressed);
        return (
          <>
            <View style={alignment === 'start' && styles.lowered}>
              <CheckboxIcon state={{ hovered: isTouched, checked, disabled }} />
            </View>
            {children ? (
              <BodyText
                sizeMatch={['16']}
                style={[styles.text, isTouched && !isBoxed && styles.touchedText, disabled && styles.disabledText]}
              >
                {children}
              </BodyText>
            ) : null}
          </>
        );
      }}
    </ChoicePressable>
  );
}

type CheckboxIconProps = { state: { hovered?: boolean; checked?: boolean; disabled?: boolean } };

/**
 * The tick's color matters only while checked is true, since the icon isn't rendered otherwise.
 */
const looks = {
  rest: { box: { borderColor: CHECKBOX_COLOR }, tick: CHECKBOX_ICON_COLOR },
  disabled: { box: { borderColor: CHECKBOX_DISABLED_COLOR }, tick: CHECKBOX_DISABLED_COLOR },
  hovered: { box: { borderColor: CHECKBOX_COLOR, backgroundColor: CHECKBOX_HOVER_COLOR }, tick: CHECKBOX_COLOR },
  checked: { box: { borderColor: CHECKBOX_COLOR, backgroundColor: CHECKBOX_COLOR }, tick: CHECKBOX_ICON_COLOR },
};

/** Draws a checkbox. The element around it takes the presses. */
export function CheckboxIcon({ state: { disabled, hovered, checked } }: CheckboxIconProps) {
  const look = getStateLook(looks, { disabled, hovered, checked });
  return (
    <View style={[styles.box, look?.box]}>
      {checked && <Icon name="IconCheck" width={CHECKBOX_ICON_SIZE} height={CHECKBOX_ICON_SIZE} color={look?.tick} />}
    </View>
  );
}

/**
 * The box's border is 1 wide in every state and the looks change only colors, so nothing shifts.
 * flex: 1 on the text makes long lines wrap inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[4], borderRadius: RADIUS.medium },
  start: { alignItems: 'flex-start' },
  boxed: { padding: SIZES[4], backgroundColor: OPACITY.KALE.LIGHTEST },
  tinted: { backgroundColor: OPACITY.KALE.LIGHTER },
  faded: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  lowered: { marginTop: SIZES[1] },
  text: { flex: 1 },
  touchedText: { opacity: 0.75 },
  disabledText: { color: CHECKBOX_DISABLED_COLOR },
  box: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: RADIUS.small,
  },
});
