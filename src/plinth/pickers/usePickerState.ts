import { useState } from 'react';

import type { Option, OptionValue } from './options';

type PickerParameters<Value extends OptionValue> = {
  value?: Value;
  /** All options of every group. */
  options: readonly Option<Value>[];
  onSubmit: (value: Value) => void;
};

/** Keeps the guest's current choice separate from the submitted one, until the guest submits or cancels it. */
export function usePickerState<Value extends OptionValue>({ value, options, onSubmit }: PickerParameters<Value>) {
  const [committedValue, setCommittedValue] = useState(value);
  const [selectedOptionValue, setSelectedOptionValue] = useState(value);
  if (committedValue !== value) {
    setCommittedValue(value);
    setSelectedOptionValue(value);
  }

  const selectedOption = options.find((option) => option.value === selectedOptionValue);
  return {
    selectedOptionValue,
    setSelectedOptionValue,
    selectedOptionLabel: options.find((option) => option.value === value)?.label ?? '',
    /** False while nothing is picked that could be submitted, such as in an empty group. */
    canSubmit: selectedOption !== undefined,
    handleSubmit: () => {
      if (selectedOption) onSubmit(selectedOption.value);
    },
    resetSelectedOptionValue: () => setSelectedOptionValue(value),
  };
}
