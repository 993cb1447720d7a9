/*
 * Gives a field the panel's look; a caller's wrapperStyle or style replaces the panel's.
 */
import { panelStyles } from './panelStyles';
import { TextField } from './TextField';
import type { TextFieldProps } from './TextFieldProps';

export function TextFieldWithBackground(props: TextFieldProps) {
  return <TextField wrapperStyle={panelStyles.panel} style={panelStyles.input} {...props} />;
}
