/*
 * A round toggle that swaps places with a stepper, and the stepper itself. The toggle's component
 * keeps its own copy of the count, fed by each press in the stepper, because the label, the pause
 * and `onSubmit` all read it. The pause ends in a submit and closes the stepper; the stepper's
 * close button closes it without one.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '../buttons/Button';
import { useReturnedFocus } from '../focus/useReturnedFocus';
import type { IconName } from '../icons/allIcons';
import { IconLink } from '../icons/IconLink';
import { LoadingDots } from '../motion/LoadingDots';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { getTimesLabel } from './getTimesLabel';
import { StepperPill } from './StepperPill';
import { StepperRow } from './StepperRow';
import { useChoicePause } from './usePause';
import { useQuantity } from './useQuantity';

const toggleSizes = { sm: 32, md: 40 } as const;

/**
 * `onClose` is left out because the component uses it itself to bring the toggle back.
 */
export type ButtonQuantityStepperProps = Omit<QuantityStepperProps, 'onClose'> & {
  /** Called with the shown quantity when the stepper closes by itself, also without a change. */
  onSubmit: (quantity: number) => void;
  size?: keyof typeof toggleSizes;
  /** Replaces the quantity on the closed toggle. */
  iconName?: IconName;
  iconSize?: number;
  isDisabled?: boolean;
  isLoading?: boolean;
  onStepperVisibilityChange?: (isOpen: boolean) => void;
  /** The time until the stepper closes by itself, in ms since it was opened or last changed. */
  autoCloseTimeout?: number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  loadingAccessibilityLabel?: string;
  toggleTestID?: string;
};

/** A small round button with the quantity. It opens a stepper on its left. */
export function ButtonQuantityStepper({
  onSubmit,
  size = 'md',
  iconName,
  iconSize,
  isDisabled = false,
  isLoading = false,
  onStepperVisibilityChange,
  onQuantityIncrease,
  onQuantityDecrease,
  initialQuantity = 1,
  autoCloseTimeout = 2000,
  accessibilityLabel,
  accessibilityHint,
  loadingAccessibilityLabel,
  toggleTestID = 'stepper-toggle',
  ...props
}: ButtonQuantityStepperProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Mirrors the stepper's count. After closing, the toggle goes on showing the last one until it
  // is opened again.
  const [quantity, setQuantity] = useState(initialQuantity);
  // Also places the pill: at `md`, 40 gives a centre of x = -60 and y = 20, so it sits to the left
  // of the toggle at mid-height.
  const toggleSize = toggleSizes[size];
  const circle = { width: toggleSize, height: toggleSize } as const;

  // An effect event reads the latest callback, so a caller that passes a new function on each
  // render causes no extra reports. The effect runs on mount too, so the first report is `false`.
  const reportVisibility = useEffectEvent((isVisible: boolean) => onStepperVisibilityChange?.(isVisible));
  useEffect(() => reportVisibility(isOpen), [isOpen]);

  // No time is given while the stepper is closed, so nothing is submitted then. With the default
  // 2000, opening at 1 and pressing plus after 1500 ms submits 2 about 3500 ms after opening.
  useChoicePause(isOpen ? autoCloseTimeout : undefined, quantity, () => {
    onSubmit(quantity);
    setIsOpen(false);
  });

  const open = () => {
    // The stepper starts with this quantity, and submits the one that it shows.
    setQuantity(initialQuantity);
    setIsOpen(true);
  };
  // Wraps a caller's handler so that the mirror is updated before the caller hears of the change.
  // It returns a function even when there is no handler, so the stepper has one to call in either
  // case.
  const report = (onChange?: (quantity: number) => void) => (changed: number) => {
    setQuantity(changed);
    onChange?.(changed);
  };

  // Has to stay below the hooks, since React needs the same hooks to run on every render.
  if (isLoading) {
    return (
      <View
        accessible
        role="alert"
        aria-label={loadingAccessibilityLabel}
        testID="button-quantity-stepper-loading-dots"
        style={[styles.loading, circle]}
      >
        <LoadingDots color={COLORS.WHITE} />
      </View>
    );
  }

  // Shared by both forms of the toggle, icon and text, so that they behave alike.
  const toggle = { accessibilityLabel, accessibilityHint, disabled: isDisabled, onPress: open };
  // The toggle and the stepper take each other's place, and hand the keyboard's focus over.
  return (
    <View style={isOpen && [styles.holder, { height: toggleSize }]}>
      {isOpen ? (
        <StepperPill isShown size={size} centerX={-1.5 * toggleSize} centerY={toggleSize / 2}>
          <QuantityStepper
            {...props}
            initialQuantity={quantity}
            onQuantityIncrease={report(onQuantityIncrease)}
            onQuantityDecrease={report(onQuantityDecrease)}
            onClose={() => setIsOpen(false)}
          />
        </StepperPill>
      ) : (
        <FocusHolder>
          {iconName ? (
            <IconLink
              {...toggle}
              {...circle}
              name={iconName}
              iconSize={iconSize ?? toggleSize}
              testID={`${toggleTestID}-icon`}
            />
          ) : (
            <Button {...toggle} testID={toggleTestID} style={[styles.toggle, circle]}>
              <Text maxFontSizeMultiplier={1.2}>{getTimesLabel(quantity)}</Text>
            </Button>
          )}
        </FocusHolder>
      )}
    </View>
  );
}

/**
 * A component of its own, so that the focus hook mounts anew each time the toggle comes back in
 * place of the stepper.
 */
function FocusHolder({ children }: { children: ReactNode }) {
  return <View ref={useReturnedFocus()}>{children}</View>;
}

export type QuantityStepperProps = {
  /** The quantity at first. Later changes are stored in the stepper. */
  initialQuantity?: number;
  onQuantityIncrease?: (quantity: number) => void;
  onQuantityDecrease?: (quantity: number) => void;
  /** Called for the close button that replaces the minus at 1. */
  onClose?: () => void;
  minQuantityReachedBehaviour?: 'close' | 'disable';
  increaseQtyTestId?: string;
  decreaseQtyTestId?: string;
  closeStepperTestId?: string;
};

/** A stepper for dark backgrounds. Its parent sets the width. */
export function QuantityStepper({
  initialQuantity = 1,
  onQuantityIncrease,
  onQuantityDecrease,
  onClose,
  minQuantityReachedBehaviour = 'close',
  increaseQtyTestId = 'quantity-stepper-increase-qty',
  decreaseQtyTestId = 'quantity-stepper-decrease-qty',
  closeStepperTestId = 'quantity-stepper-close',
}: QuantityStepperProps) {
  // Holds on to the first value. `ButtonQuantityStepper` passes its mirror, which changes with
  // each press; without this, `useQuantity` would get a new starting quantity every time.
  const [firstQuantity] = useState(initialQuantity);
  const { count, increase, decrease } = useQuantity(firstQuantity, 1);
  const canClose = minQuantityReachedBehaviour === 'close';
  const isAtMinimum = count <= 1;

  // At 3, a press hands 2 to `onQuantityDecrease`. At 1 it closes in 'close' mode and does nothing
  // in 'disable' mode, where the button is disabled as well.
  const lessen = () => {
    if (!isAtMinimum) onQuantityDecrease?.(decrease());
    else if (canClose) onClose?.();
  };

  return (
    <StepperRow
      left={{
        name: canClose && isAtMinimum ? 'IconClose' : 'IconMinus',
        accessibilityLabel: canClose && isAtMinimum ? 'Close' : 'Decrease quantity',
        disabled: !canClose && isAtMinimum,
        testID: canClose ? closeStepperTestId : decreaseQtyTestId,
        onPress: lessen,
      }}
      right={{
        name: 'IconPlus',
        accessibilityLabel: 'Increase quantity',
        testID: increaseQtyTestId,
        onPress: () => onQuantityIncrease?.(increase()),
      }}
    >
      {String(count)}
    </StepperRow>
  );
}

const styles = StyleSheet.create({
  holder: { zIndex: 100 },
  loading: { borderRadius: RADIUS['3xLarge'], backgroundColor: COLORS.GREEN_2 },
  toggle: { paddingHorizontal: 0 },
});
