import { useState } from 'react';

import { getDecimalsPlacesLength } from '@/common/text/text';
import { webOnlyProps } from '@/device/platform/platform';

import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

export type NumberFieldProps = Omit<TextFieldProps, 'value' | 'defaultValue'> &
  NumberBounds & {
    /** The caller may store the text as a number. "12." and "12.50" still stay as they were typed. */
    value?: number | string;
    defaultValue?: number | string;
  };

/** Reports the typed text of a number. A caller that turns dollars into cents has to round: 1.1 × 100 is not 110. */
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
      // Without this, browsers would show a keyboard without a decimal point.
      {...(hasDecimals && webOnlyProps({ inputMode: 'decimal' }))}
      value={isTyped ? typedText : valueText}
      defaultValue={defaultValue === undefined ? undefined : String(defaultValue)}
      onChangeTextGuard={(text) => checkIfNumberAccepted(writeWithPoint(text), { min, max, maxDecimals })}
      formatText={writeWithPoint}
      onChangeText={(text) => {
        setTypedText(text);
        onChangeText?.(text);
      }}
      {...props}
    />
  );
}

/** Where people write 1,5 or ۱٫۵ for 1.5, a phone's keyboard has another sign in place of the point. */
const writeWithPoint = (text: string) => text.replace(/[,٫]/, '.');

export type NumberBounds = {
  /** The smallest number. It applies while the guest types, too: with 10, no first digit would be accepted. */
  min?: number;
  max?: number;
  maxDecimals?: number;
};

/** Whether a number field accepts this text while the guest types. */
export function checkIfNumberAccepted(text: string, { min, max, maxDecimals }: NumberBounds): boolean {
  if (text === '-') return true;
  const number = readNumber(text);
  return (
    Number.isFinite(number) &&
    number >= (min ?? Number.NEGATIVE_INFINITY) &&
    number <= (max ?? Number.POSITIVE_INFINITY) &&
    getDecimalsPlacesLength(text) <= (maxDecimals ?? Number.POSITIVE_INFINITY)
  );
}

/** The number in a text that is being typed. An empty text, a sign or a point is 0; an invalid text is `NaN`. */
function readNumber(text: string): number {
  if (/^[+-]?\.?$/.test(text)) return 0;
  return /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text) ? Number(text) : Number.NaN;
}
