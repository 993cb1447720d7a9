import {
  QuantityStepperDecreaseButton,
  QuantityStepperIncreaseButton,
  QuantityStepperToggleButton,
} from './QuantityStepperButton';
import { QuantityStepperContainer } from './QuantityStepperContainer';
import { QuantityStepperFloatingContainer } from './QuantityStepperFloatingContainer';
import { QuantityStepperQuantity } from './QuantityStepperQuantity';

/** The parts of a stepper that opens over its toggle, or stands in a row. `useQuantityStepperV2` drives it. */
export const QuantityStepperV2 = {
  Container: QuantityStepperContainer,
  ToggleButton: QuantityStepperToggleButton,
  FloatingContainer: QuantityStepperFloatingContainer,
  DecreaseButton: QuantityStepperDecreaseButton,
  IncreaseButton: QuantityStepperIncreaseButton,
  Quantity: QuantityStepperQuantity,
};
