import type { ComponentType } from 'react';

import type { StepperProps } from '../controls/Stepper';
import { bindControl } from './bindControl';

type BoundStepperProps = Partial<StepperProps> & { incrementAmount?: number; decrementAmount?: number };

/** The form does the counting, for the control only says in which direction. */
export function bindStepper(Control: ComponentType<StepperProps>) {
  return bindControl(
    Control,
    ({ value, onChange, onBlur }, { incrementAmount = 1, decrementAmount = 1, ...props }: BoundStepperProps) => {
      const add = (amount: number) => {
        // A text field may have left a number as text.
        onChange((Number(value) || 0) + amount);
        onBlur();
      };
      return { value, onIncrement: () => add(incrementAmount), onDecrement: () => add(-decrementAmount), ...props };
    },
  );
}
