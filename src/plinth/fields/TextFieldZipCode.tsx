import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

export function validateChangedText(text: string): boolean {
  return /^[0-9]*$/.test(text);
}

export function TextFieldZipCode(props: TextFieldProps) {
  return (
    <TextField
      onChangeTextGuard={validateChangedText}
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
