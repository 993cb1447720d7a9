import { Stepper, type StepperProps } from '../controls/Stepper';
import { bindControl } from './bindControl';

type BoundStepperProps = Partial<StepperProps> & { incrementAmount?: number; decrementAmount?: number };

/** The form does the counting, for the control only says in which direction. */
export const BoundStepper = bindControl(
  Stepper,
  ({ value, onChange, onBlur }, { incrementAmount = 1, decrementAmount = 1, ...props }: BoundStepperProps) => {
    const add = (amount: number) => {
      // A field may have left the number as text.
      onChange((Number(value) || 0) + amount);
      onBlur();
    };
    return { value, onIncrement: () => add(incrementAmount), onDecrement: () => add(-decrementAmount), ...props };
  },
);
