/*
 * Holds the parts of a PIN keypad: the grid, its keys, what stands on the keys, and the confirm
 * bar below. A value key is an action key with a label inside, and its press hands its own value
 * to the caller. Nothing here stores the typed code: the caller collects the values and decides
 * what the action keys do. Labels and icons share one set of colors, and the keys' backgrounds
 * have another.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

import type { IconName } from '../../icons/allIcons';
import { Icon } from '../../icons/Icon';
import { HStack } from '../../stacks/HStack';
import { DisplayText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

/** The keypad, with three keys in a row. */
export function PinPromptKeypadContainer({ children }: PropsWithChildren) {
  return (
    <HStack itemsPerRow={3} gap={6} style={styles.keypad}>
      {children}
    </HStack>
  );
}

/** The colors of the keys' text. */
const keyColors = { light: COLORS.WHITE, dark: COLORS.DARK_KALE } as const;

/**
 * Derived from the color table, so a new entry there is at once a valid palette for both labels
 * and icons.
 */
type KeyPalette = keyof typeof keyColors;

export type PinPromptKeypadValueButtonProps = {
  value: string;
  accessibilityLabel?: string;
  onPress: (value: string) => void;
};

/**
 * The key remembers its value for the caller, so one handler can serve all digits: pressing the
 * key with value "0" calls onPress('0'). The value is a string, which keeps a leading zero when
 * the caller joins the digits.
 */
export function PinPromptKeypadValueButton({ value, onPress, ...props }: PinPromptKeypadValueButtonProps) {
  return (
    <PinPromptKeypadActionButton {...props} onPress={() => onPress(value)}>
      <PinPromptKeypadButtonLabel>{value}</PinPromptKeypadButtonLabel>
    </PinPromptKeypadActionButton>
  );
}

/**
 * Backgrounds only. The palette of a key doesn't reach its children, so a dark key needs a label
 * or icon with the light palette set separately.
 */
const grounds = {
  default: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  dark: COLORS.OLIVE,
  caution: COLORS.CAUTION,
} as const;

export type PinPromptKeypadActionButtonProps = PropsWithChildren<{
  palette?: keyof typeof grounds;
  accessibilityLabel?: string;
  /**
   * Optional, and called without the press event. A key without it still draws as a button, but a
   * press does nothing.
   */
  onPress?: () => void;
}>;

export function PinPromptKeypadActionButton({
  palette = 'default',
  accessibilityLabel,
  onPress,
  children,
}: PinPromptKeypadActionButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress?.()}
      style={[styles.key, focusRing, { backgroundColor: grounds[palette] }]}
    >
      <DisplayText sizeMatch={['32']} maxFontSizeMultiplier={1.3}>
        {children}
      </DisplayText>
    </TouchableOpacity>
  );
}

export type PinPromptKeypadButtonLabelProps = PropsWithChildren<{ palette?: KeyPalette }>;

/**
 * Dark by default, to match the pale default background of a key.
 */
export function PinPromptKeypadButtonLabel({ palette = 'dark', children }: PinPromptKeypadButtonLabelProps) {
  return (
    <DisplayText sizeMatch={['40']} style={{ color: keyColors[palette] }}>
      {children}
    </DisplayText>
  );
}

export type PinPromptKeypadButtonIconProps = { name: IconName; palette?: KeyPalette };

export function PinPromptKeypadButtonIcon({ name, palette = 'dark' }: PinPromptKeypadButtonIconProps) {
  return (
    <Icon
      testID="pin-prompt-keypad-button-icon"
      name={name}
      color={keyColors[palette]}
      width={SIZES[10]}
      height={SIZES[10]}
    />
  );
}

/** A bar along the bottom of the dialog, with the dialog's corners. */
export function PinPromptConfirmButton({ children, onPress }: PropsWithChildren<{ onPress?: () => void }>) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress?.()} style={[styles.bar, focusRing]}>
      <DisplayText sizeMatch={['32']} style={styles.label}>
        {children}
      </DisplayText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  keypad: { padding: SIZES[2] },
  key: { height: SIZES[20], alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS.medium },
  bar: {
    alignItems: 'center',
    paddingVertical: SIZES[6],
    paddingHorizontal: SIZES[4],
    borderBottomStartRadius: RADIUS.large,
    borderBottomEndRadius: RADIUS.large,
    backgroundColor: COLORS.KALE,
  },
  label: { color: COLORS.WHITE },
});
