export {
  ButtonQuantityStepper,
  type ButtonQuantityStepperProps,
  QuantityStepper,
  type QuantityStepperProps,
} from './ButtonQuantityStepper';
export { LineItemQuantity, type LineItemQuantityProps } from './LineItemQuantity';
export {
  LineItemQuantityStepper,
  type LineItemQuantityStepperProps,
  QUANTITY_STEPPER_SIZE_SM,
  QUANTITY_STEPPER_SIZE_XS,
} from './LineItemQuantityStepper';
export { QuantityStepperV2 } from './QuantityStepperV2';
export type { HandOverQuantity } from './useQuantity';
export { type QuantityStepperV2Options, useQuantityStepperV2 } from './useQuantityStepperV2';
