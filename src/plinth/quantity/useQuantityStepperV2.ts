import { useEffect, useEffectEvent, useState } from 'react';

import { useChoicePause } from './usePause';
import { useQuantity } from './useQuantity';
import { useScreenExit } from './useScreenExit';

/** The pause after which the stepper closes, in ms. It is long enough for another tap. */
const PAUSE = 1500;

export type QuantityStepperV2Options = {
  /** Called with the quantity after a pause, or when the guest leaves the screen. The stepper has closed by then. */
  onChange?: (quantity: number) => void;
  /** The next opening starts at 1 again, not at the quantity chosen last. */
  shouldResetOnTimeout?: boolean;
  onShowStepper?: () => void;
  /** Called for every stepper that was open, also when its screen closes. */
  onHideStepper?: () => void;
  onIncrease?: () => void;
  onDecrease?: () => void;
};

/** For choosing the quantity of something to add. A quantity below 1 closes the stepper and adds nothing. */
export function useQuantityStepperV2({
  onChange,
  shouldResetOnTimeout = false,
  onShowStepper,
  onHideStepper,
  onIncrease,
  onDecrease,
}: QuantityStepperV2Options) {
  const { count, change, increase, decrease, reset } = useQuantity(1, 0);
  const [isStepperShown, setIsStepperShown] = useState(false);

  const hideStepper = () => {
    setIsStepperShown(false);
    onHideStepper?.();
  };

  useChoicePause(isStepperShown ? PAUSE : undefined, change, () => {
    hideStepper();
    onChange?.(count);
  });

  const handleRemoval = useEffectEvent(() => {
    if (isStepperShown) onHideStepper?.();
  });
  useEffect(() => () => handleRemoval(), []);
  useScreenExit(() => isStepperShown && onChange?.(count));

  return {
    quantity: count,
    isStepperShown,
    increaseQuantity: () => {
      increase();
      onIncrease?.();
    },
    decreaseQuantity: () => {
      const isLast = decrease() === 0;
      onDecrease?.();
      if (isLast) hideStepper();
    },
    showStepper: () => {
      if (isStepperShown) return;
      // The count is reset here, and not when the stepper closes, since the stepper still shows it while it fades.
      if (shouldResetOnTimeout || count === 0) reset();
      setIsStepperShown(true);
      onShowStepper?.();
    },
  };
}
