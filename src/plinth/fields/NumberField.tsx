import { useState } from 'react';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { checkIfNumberAccepted, type NumberBounds } from './checkIfNumberAccepted';
import { readNumber } from './readNumber';
import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

export type NumberFieldProps = Omit<TextFieldProps, 'value' | 'defaultValue'> &
  NumberBounds & {
    /** May come back as a number: "12." and "12.50" stay as they are typed. */
    value?: number | string;
    defaultValue?: number | string;
  };

/** Reports the typed text. Of dollars, that is: whoever turns them into cents rounds, for 1.1 × 100 is not 110. */
export function NumberField({
  value,
  defaultValue,
  min,
  max,
  maxDecimals,
  keyboardType = 'numeric',
  onChangeText,
  ...props
}: NumberFieldProps) {
  const [typedText, setTypedText] = useState<string>();
  const valueText = value === undefined ? undefined : String(value);
  const isTyped = typedText !== undefined && valueText !== undefined && readNumber(typedText) === readNumber(valueText);
  const hasDecimals = keyboardType === 'numeric' && maxDecimals !== 0;
  return (
    <TextField
      keyboardType={keyboardType}
      // Browsers would offer digits alone.
      {...(hasDecimals && webOnlyProps({ inputMode: 'decimal' }))}
      value={isTyped ? typedText : valueText}
      defaultValue={defaultValue === undefined ? undefined : String(defaultValue)}
      onChangeTextGuard={(text) => checkIfNumberAccepted(text, { min, max, maxDecimals })}
      onChangeText={(text) => {
        setTypedText(text);
        onChangeText?.(text);
      }}
      {...props}
    />
  );
}
