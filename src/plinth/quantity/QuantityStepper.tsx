/*
 * Lets a guest count up and down from 1 between two buttons. The count lives in `useQuantity`, and
 * the handlers receive each new value. What happens at 1 depends on `minQuantityReachedBehaviour`:
 * the minus either turns into a close button or is disabled.
 */
import { useState } from 'react';

import { StepperRow } from './StepperRow';
import { useQuantity } from './useQuantity';

export type QuantityStepperProps = {
  /** The first count. Later ones are the stepper's own. */
  initialQuantity?: number;
  onQuantityIncrease?: (quantity: number) => void;
  onQuantityDecrease?: (quantity: number) => void;
  /** Called for the cross that stands in for the minus at 1. */
  onClose?: () => void;
  minQuantityReachedBehaviour?: 'close' | 'disable';
  increaseQtyTestId?: string;
  decreaseQtyTestId?: string;
  closeStepperTestId?: string;
};

/** Chooses how many, for a dark ground that gives it its width. */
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
  // Keeps the value of the first render, so a parent may feed the reported count back as
  // `initialQuantity` without resetting the stepper.
  const [firstQuantity] = useState(initialQuantity);
  const { count, increase, decrease } = useQuantity(firstQuantity, 1);
  const canClose = minQuantityReachedBehaviour === 'close';
  const isAtMinimum = count <= 1;

  // From 2, a press hands 1 to `onQuantityDecrease`, and the button then becomes the cross in
  // 'close' mode. The next press calls `onClose` and leaves the count at 1.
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
