/*
 * Sets up a field for passwords: callers can change the autocompletion, but never secureTextEntry.
 */
import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

export function TextFieldPassword(props: TextFieldProps) {
  return <TextField clearButtonType="none" autoComplete="current-password" {...props} secureTextEntry />;
}
