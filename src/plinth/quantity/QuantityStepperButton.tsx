/*
 * Round icon buttons for a stepper: one to open it, one for less and one for more. All three are
 * thin wrappers that preset an icon or a palette on a shared button. That button handles size,
 * touch area, the locked states and the dots.
 */
import { useRef } from 'react';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/platform';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { useDisabledMark } from '../icons/useDisabledMark';
import { LoadingDots } from '../motion/LoadingDots';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getAriaState } from '../theme/pressables';
import { RADIUS } from '../theme/radius';

/** The diameter of a round button, and the size of its icon. */
const stepperButtonSizes = {
  xs: { diameter: 30, icon: 24 },
  sm: { diameter: 40, icon: 24 },
  md: { diameter: 54, icon: 30 },
  lg: { diameter: 64, icon: 30 },
} as const;

const palettes = {
  white: COLORS.WHITE,
  'dark-kale/04': OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  'kale/008': OPACITY.KALE.LIGHTEST,
  transparent: OPACITY.TRANSPARENT,
} as const;

type QuantityStepperButtonProps = {
  iconName?: IconName;
  palette?: keyof typeof palettes;
  size?: keyof typeof stepperButtonSizes;
  accessibilityLabel?: string;
  /** Ignores presses but keeps the focus, so that a guest who has reached the end can continue from there. */
  isDisabled?: boolean;
  /** Shows dots in place of the icon and ignores presses. It keeps the focus. */
  isLoading?: boolean;
  onPress?: () => void;
};

/**
 * The least width and height that takes a press, also for smaller circles.
 */
const TOUCH_SIZE = 44;

function QuantityStepperButton({
  iconName = 'IconPlus2',
  palette = 'dark-kale/04',
  size = 'md',
  accessibilityLabel,
  isDisabled = false,
  isLoading = false,
  onPress,
}: QuantityStepperButtonProps) {
  const { diameter, icon } = stepperButtonSizes[size];
  // How far the touch area extends past each edge. `xs` gets (44 - 30) / 2 = 7 and `sm` gets 2;
  // `md` and `lg` would come out negative and are held at 0. `hitSlop` uses it on native, and the
  // inset view at the end does the same on the web, where a press on that child counts for the
  // button.
  const reach = Math.max(0, (TOUCH_SIZE - diameter) / 2);
  const target = useRef<HostInstance>(null);
  // Both states drop the press handler and the pressed look, but only `isDisabled` fades the
  // button. Pressable's own `disabled` is left unset, since that would cost the button its focus.
  const isIdle = isDisabled || isLoading;
  useDisabledMark(target, isIdle);
  return (
    <Pressable
      ref={target}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      {...getAriaState({ disabled: isIdle, busy: isLoading })}
      hitSlop={reach}
      onPress={isIdle ? undefined : () => onPress?.()}
      style={({ pressed }) => [
        styles.circle,
        focusRing,
        { width: diameter, height: diameter, backgroundColor: palettes[palette] },
        pressed && !isIdle && styles.pressed,
        isDisabled && styles.disabled,
      ]}
    >
      {isLoading ? <LoadingDots /> : <Icon name={iconName} width={icon} height={icon} />}
      <View style={webOnlyStyles({ position: 'absolute', inset: -reach })} />
    </Pressable>
  );
}

/** Opens the floating stepper. */
export function QuantityStepperToggleButton(props: QuantityStepperButtonProps) {
  // The spread comes last, so a caller can choose another palette. An explicit `undefined` also
  // replaces the white and ends up at the shared button's default.
  return <QuantityStepperButton palette="white" {...props} />;
}

export function QuantityStepperDecreaseButton(props: QuantityStepperButtonProps) {
  return <QuantityStepperButton iconName="IconMinus2" {...props} />;
}

export function QuantityStepperIncreaseButton(props: QuantityStepperButtonProps) {
  // The shared button's defaults already give the plus icon.
  return <QuantityStepperButton {...props} />;
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: RADIUS['3xLarge'] },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
});
