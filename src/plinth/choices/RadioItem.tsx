/*
 * Draws one tile of a choice, with a label and an optional hint. It doesn't know its neighbours or
 * keep the selection: a press passes its value to the caller, who must render it again with
 * isSelected. Hover and press restyle only the tile, while the text styles depend on selection and
 * disabling alone.
 */
import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';
import { webOnlyStyles } from '@/device/platform/platform';

import type { UiEventState } from '../buttons/isPressy';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { ChoicePressable } from './ChoicePressable';

export type RadioItemProps<Value> = Pick<PressableProps, 'accessibilityLabel' | 'aria-label'> & {
  value: Value;
  label: string;
  /** A second, smaller text. */
  hint?: string;
  isSelected?: boolean;
  isDisabled?: boolean;
  size?: 'sm' | 'md';
  palette?: 'kale' | 'spinach';
  style?: StyleProp<ViewStyle>;
  /** Called only when the item isn't selected yet. */
  onPress: (value: Value) => void;
};

export function RadioItem<Value>({
  value,
  label,
  hint,
  isSelected = false,
  isDisabled = false,
  size = 'md',
  palette = 'kale',
  style,
  onPress,
  ...props
}: RadioItemProps<Value>) {
  // Later entries win, so a disabled item has the disabled text color even when selected.
  const textStyle = [
    colorTransition,
    styles.text,
    isSelected && styles.selectedText,
    isDisabled && styles.disabledText,
  ];
  // The early return spares the caller a repeated report and the guest a needless vibration. The
  // haptic feedback comes after onPress, so it is left out if the handler throws.
  const select = () => {
    if (isSelected) return;
    onPress(value);
    triggerHapticFeedback();
  };
  // A disabled item is announced as not checked even if isSelected is true, and its background
  // covers the palette's. The caller's style comes last and can override each state.
  return (
    <ChoicePressable
      {...props}
      role="radio"
      checked={isSelected && !isDisabled}
      disabled={isDisabled}
      onPress={select}
      style={({ hovered, pressed }: UiEventState) => [
        styles.tile,
        size === 'sm' && styles.small,
        outline,
        isSelected && { backgroundColor: palettes[palette] },
        hovered && !isSelected && styles.hovered,
        isDisabled && styles.disabled,
        pressed && styles.pressed,
        style,
      ]}
    >
      <BodyText sizeMatch={['18']} style={textStyle}>
        {label}
      </BodyText>
      {hint ? (
        <BodyText sizeMatch={['14']} style={textStyle}>
          {hint}
        </BodyText>
      ) : null}
    </ChoicePressable>
  );
}

/**
 * These constants stand below the component, which works because they are read only when it
 * renders, after the module has loaded.
 */
const palettes = { kale: COLORS.KALE, spinach: COLORS.SPINACH };

const colorTransition = webOnlyStyles({ transition: TRANSITIONS.presets.colors });
const outline = webOnlyStyles({
  outlineColor: COLORS.SPINACH,
  outlineOffset: 4,
  outlineWidth: 2,
  transition: TRANSITIONS.presets.colorsAndOpacity,
  userSelect: 'none',
});

/**
 * small follows tile in the style list and replaces its height, padding and radius.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: SIZES[18],
    padding: SIZES[4],
    borderRadius: RADIUS.large,
    backgroundColor: OPACITY.SPINACH.NEAR_LIGHTEST,
  },
  small: { minHeight: SIZES[10], padding: SIZES[2], borderRadius: RADIUS.medium },
  hovered: { backgroundColor: OPACITY.KALE.LIGHTER },
  disabled: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  pressed: { opacity: 0.7 },
  text: { textAlign: 'center', color: COLORS.TEXT_COLOR },
  selectedText: { color: COLORS.CREAM },
  disabledText: { color: OPACITY.DARK_KALE.DARK },
});
