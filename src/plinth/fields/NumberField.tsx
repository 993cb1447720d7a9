import { useState } from 'react';

import { getDecimalsPlacesLength } from '@/common/text/text';
import { webOnlyProps } from '@/device/platform/platform';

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

export type NumberBounds = {
  /** The bounds hold for every text on the way to a number: with a `min` of 10 no first digit could be typed. */
  min?: number;
  max?: number;
  maxDecimals?: number;
};

/** Whether a text may stand in a number field while it is being typed. */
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

/** The number in a text as it is typed. Nothing yet, or just a sign or a point, is 0; what never gets one is `NaN`. */
function readNumber(text: string): number {
  if (/^[+-]?\.?$/.test(text)) return 0;
  return /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text) ? Number(text) : Number.NaN;
}
