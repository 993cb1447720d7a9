import { TextField } from '../../fields/TextField';
import type { TextFieldProps } from '../../fields/TextFieldProps';

/** For codes that are written in capitals, however they are typed. */
export function TextFieldUppercase({ value, ...props }: TextFieldProps) {
  return <TextField value={value?.toUpperCase()} formatText={(text) => text.toUpperCase()} {...props} />;
}
