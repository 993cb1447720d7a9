/*
 * Sets up a field for five-digit codes, with defaults that the caller's props can replace.
 */
import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

/** Browsers and guests also write "10013-1234". The field keeps the part before the hyphen. */
export function validateChangedText(text: string): boolean {
  // Empty text passes too.
  return /^[\d\s-]*$/.test(text);
}

/**
 * Digits are picked out before the cut: "10013-1234" becomes "100131234", then "10013".
 */
const keepZipCode = (text: string) => text.replace(/\D/g, '').slice(0, 5);

export function TextFieldZipCode(props: TextFieldProps) {
  return (
    <TextField
      onChangeTextGuard={validateChangedText}
      formatText={keepZipCode}
      autoCapitalize="characters"
      autoCorrect={false}
      autoComplete="postal-code"
      textContentType="postalCode"
      keyboardType="number-pad"
      maxLength={8}
      {...props}
    />
  );
}
