/*
 * Puts the shared panel styles on a zip code field, as defaults that the caller can replace.
 */
import { panelStyles } from './panelStyles';
import type { TextFieldProps } from './TextFieldProps';
import { TextFieldZipCode } from './TextFieldZipCode';

export function TextFieldZipCodeWithBackground(props: TextFieldProps) {
  // The caller's props come last, so a `style` passed in replaces the panel's style instead of
  // merging with it.
  return <TextFieldZipCode wrapperStyle={panelStyles.panel} style={panelStyles.input} {...props} />;
}
