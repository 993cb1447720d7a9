/*
 * Puts a Stepper at the end of a ListActionRow. The title is both the row's visible text and the
 * stepper's accessible name, unless the caller's props, spread last, carry another.
 */
import { Stepper, type StepperProps } from '../forms/controls/Stepper';
import type { IconName } from '../icons/allIcons';
import { ListActionRow, type ListActionRowTexts } from './ListActionRow';

export type ListActionStepperProps = StepperProps & ListActionRowTexts & { iconName?: IconName };

/** What isn't a text of the row goes to the stepper. */
export function ListActionStepper({ iconName, title, text, notice, ...props }: ListActionStepperProps) {
  return (
    <ListActionRow {...{ iconName, title, text, notice }}>
      <Stepper accessibilityLabel={title} {...props} />
    </ListActionRow>
  );
}
