/*
 * Puts a pressable badge and its stepper in one place, the stepper centred on the badge. Presses
 * change a local count in `useQuantity`, and the caller hears of it only when the guest pauses.
 * The stepper then shows dots and locks its buttons until the hand-over is done, and closes.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '../buttons/Button';
import { LoadingDots } from '../loading/LoadingDots';
import { COLORS } from '../theme/colors';
import { lineItemBadge } from './lineItemBadge';
import { StepperPill } from './StepperPill';
import { StepperRow } from './StepperRow';
import { usePause } from './usePause';
import { type HandOverQuantity, useQuantity } from './useQuantity';

/**
 * In ms. This longer wait applies while the count is unchanged; a change switches to the shorter
 * one below.
 */
const CLOSE_DELAY = 3000;
const HAND_OVER_DELAY = 2000;
/**
 * Both the floor given to `useQuantity` and the count at which the minus is disabled.
 */
const LOWEST = 1;

export type LineItemQuantityBtnProps = {
  quantity: number;
  productSlug: string;
  isDisabled?: boolean;
  /** The stepper shows that it waits for the promise, and goes back to `quantity` if that fails. */
  onQuantityChange: HandOverQuantity;
  /** What the badge says. */
  children: ReactNode;
};

/** A badge that opens a stepper over itself. Left alone, the stepper hands a new count over and closes. */
export function LineItemQuantityBtn({
  quantity,
  productSlug,
  isDisabled = false,
  onQuantityChange,
  children,
}: LineItemQuantityBtnProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Apart from `isOpen`, because the stepper stays open while it waits for the caller.
  const [isUpdating, setIsUpdating] = useState(false);
  const { count, isChanged, change, increase, decrease, handOver } = useQuantity(quantity, LOWEST);

  // Raising the flag before the await takes the pause away, so `finish` can't run twice for one
  // change. The stepper closes only after the await, so the guest sees the dots until then.
  const finish = async () => {
    if (isChanged) {
      setIsUpdating(true);
      await handOver(onQuantityChange);
      setIsUpdating(false);
    }
    setIsOpen(false);
  };
  const delay = isChanged ? HAND_OVER_DELAY : CLOSE_DELAY;
  // No time is given while the stepper is closed or updating. For example, opening it without a
  // press closes it after 3000 ms, with nothing handed over.
  usePause(isOpen && !isUpdating ? delay : undefined, change, finish);

  const testID = 'ot-line-item-card-quantity';
  return (
    <View style={[styles.wrapper, lineItemBadge]}>
      <Button
        disabled={isDisabled}
        testID={`${testID}-toggle-${productSlug}`}
        onPress={() => setIsOpen(true)}
        style={[styles.badge, lineItemBadge]}
      >
        <Text maxFontSizeMultiplier={1.2}>{children}</Text>
      </Button>
      <StepperPill isShown={isOpen} centerX={lineItemBadge.width / 2} centerY={lineItemBadge.height / 2}>
        <StepperRow
          left={{
            name: 'IconMinus',
            accessibilityLabel: 'Decrease product quantity',
            disabled: isUpdating || count <= LOWEST,
            testID: `${testID}-decrease-${productSlug}`,
            onPress: decrease,
          }}
          right={{
            name: 'IconPlus',
            accessibilityLabel: 'Increase product quantity',
            disabled: isUpdating,
            testID: `${testID}-increase-${productSlug}`,
            onPress: increase,
          }}
        >
          {isUpdating ? <LoadingDots color={COLORS.WHITE} /> : `${count}×`}
        </StepperRow>
      </StepperPill>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: { zIndex: 100 },
  badge: { paddingHorizontal: 0 },
});
