/*
 * Gives a number field the panel styles; a caller's own `style` or `wrapperStyle` replaces them.
 */
import { NumberField, type NumberFieldProps } from './NumberField';
import { panelStyles } from './panelStyles';

export function NumberFieldWithBackground(props: NumberFieldProps) {
  return <NumberField wrapperStyle={panelStyles.panel} style={panelStyles.input} {...props} />;
}
