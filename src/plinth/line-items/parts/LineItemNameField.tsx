/*
 * Edits a product name as a draft of its own: typing changes only the draft, and the parent gets
 * the name on submit. Submitting and clearing both end the editing.
 */
import { useState } from 'react';

import { TextField } from '../../fields/TextField';
import { BODY } from '../../theme/typeScales';

export type LineItemNameFieldProps = {
  productName: string;
  isDisabled?: boolean;
  unsetEditing: () => void;
  onNameChange: (name: string) => void;
};

/** Starts with the current name. Clearing it is the way out. */
export function LineItemNameField({ productName, isDisabled, unsetEditing, onNameChange }: LineItemNameFieldProps) {
  // `productName` is read on mount only, so a later change of the prop leaves the draft alone
  // until the field is cleared.
  const [name, setName] = useState(productName);
  return (
    <TextField
      hideNoticeSpace
      accessibilityLabel="Name"
      clearButtonType="icon"
      submitButtonIcon="IconCheck"
      value={name}
      disabled={isDisabled}
      onChangeText={setName}
      onClear={() => {
        setName(productName);
        unsetEditing();
      }}
      onSubmit={(newName) => {
        onNameChange(newName);
        unsetEditing();
      }}
      style={BODY[18]}
    />
  );
}
