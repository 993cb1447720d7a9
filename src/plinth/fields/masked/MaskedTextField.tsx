import { type MaskedTextFieldProps, MaskedTextFieldRaw } from './MaskedTextFieldRaw';

/** Takes and reports the amount in cents, as digits. */
function Currency(props: MaskedTextFieldProps) {
  return <MaskedTextFieldRaw type="currency" keyboardType="number-pad" {...props} />;
}

function PhoneNumber(props: MaskedTextFieldProps) {
  return <MaskedTextFieldRaw type="custom" mask="(999)999-9999" keyboardType="number-pad" {...props} />;
}

/** A field for a date with month, day and year. */
function DateField(props: MaskedTextFieldProps) {
  return <MaskedTextFieldRaw type="custom" mask="99/99/9999" keyboardType="number-pad" {...props} />;
}

/** Fields that format digits while the guest types. They report the text and the plain digits. */
export const MaskedTextField = { Raw: MaskedTextFieldRaw, Currency, PhoneNumber, Date: DateField };
