import { useEffect, useEffectEvent, useState } from 'react';

import { useChoicePause } from './usePause';
import { useQuantity } from './useQuantity';
import { useScreenExit } from './useScreenExit';

/** Long enough for another tap, in ms. */
const PAUSE = 1500;

export type QuantityStepperV2Options = {
  /** Gets the chosen quantity once the taps have paused or the screen is left. The stepper has closed by then. */
  onChange?: (quantity: number) => void;
  /** The next opening starts at 1 again, not at the quantity chosen last. */
  shouldResetOnTimeout?: boolean;
  onShowStepper?: () => void;
  /** Called for every stepper that was shown, also when it goes away with its screen. */
  onHideStepper?: () => void;
  onIncrease?: () => void;
  onDecrease?: () => void;
};

/** For choosing how many of something to add. Going below 1 closes the stepper and adds nothing. */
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
      // Not when it closes: the old count stays on the stepper while that fades.
      if (shouldResetOnTimeout || count === 0) reset();
      setIsStepperShown(true);
      onShowStepper?.();
    },
  };
}
