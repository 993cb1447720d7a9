/*
 * Ties a dialog frame and a wheel to one pending choice. Turning the wheel changes only that
 * choice, the submit button hands it to `onSubmit`, and dismissing the dialog resets it. The
 * remaining props go to the frame unchanged.
 */
import type { Option, OptionValue } from '../../pickers/options';
import { PickerContainer, type PickerFrameProps } from '../../pickers/PickerContainer';
import { PickerControl } from '../../pickers/PickerControl';
import { usePickerState } from '../../pickers/usePickerState';
import { useUniqueNativeID } from '../../theme/useUniqueNativeID';

export type PickerProps<Value extends OptionValue> = PickerFrameProps & {
  options: readonly Option<Value>[];
  value?: Value;
  onSubmit: (value: Value) => void;
};

/** A dialog with a wheel, on which the guest chooses one option. */
export function Picker<Value extends OptionValue>({ options, value, onSubmit, ...frameProps }: PickerProps<Value>) {
  const { label, accessibilityLabel } = frameProps;
  // The label and the wheel meet through this ID: the frame gets it for its label, and the wheel
  // names it as its description. Without a label the wheel gets no ID, as there would be nothing
  // for it to point to.
  const labelID = useUniqueNativeID('picker-label');
  const picker = usePickerState({ value, options, onSubmit });
  return (
    <PickerContainer
      {...frameProps}
      labelNativeID={labelID}
      selectedOptionLabel={picker.selectedOptionLabel}
      canSubmit={picker.canSubmit}
      onSubmitBtnPress={picker.handleSubmit}
      onDismiss={picker.resetSelectedOptionValue}
    >
      <PickerControl
        value={picker.selectedOptionValue}
        options={options}
        accessibilityLabel={accessibilityLabel}
        accessibilityDescribedBy={label ? labelID : undefined}
        onChange={picker.setSelectedOptionValue}
      />
    </PickerContainer>
  );
}
