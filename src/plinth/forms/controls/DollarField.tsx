import { MaskedTextField } from '../../fields/masked/MaskedTextField';
import type { MaskedTextFieldProps } from '../../fields/masked/MaskedTextFieldRaw';

export type DollarFieldProps = Omit<MaskedTextFieldProps, 'value'> & {
  /** In dollars, such as 12.5. Nothing is shown for 0, so that the placeholder can ask for an amount. */
  value?: number | '';
};

/** The currency field for an amount that is not kept in cents. */
export function DollarField({ value, ...props }: DollarFieldProps) {
  return <MaskedTextField.Currency value={value ? String(Math.round(value * 100)) : ''} {...props} />;
}
