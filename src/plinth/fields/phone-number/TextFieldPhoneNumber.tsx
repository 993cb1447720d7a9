import type { CountryCode } from 'libphonenumber-js/min';

import { TextField } from '../TextField';
import type { TextFieldProps } from '../TextFieldProps';
import { getPlainInput } from './getPlainInput';
import { usePhoneNumberText } from './usePhoneNumberText';

export type TextFieldPhoneNumberProps = TextFieldProps & {
  /** Gets the digits alone, without the country's calling code. They may come back as `value`. */
  onChangeText?: (digits: string) => void;
  delimiter?: string;
  countryCode?: CountryCode;
  /** In digits, the calling code not counted. */
  maxLength?: number;
};

export function TextFieldPhoneNumber({
  value,
  defaultValue,
  onChangeText,
  delimiter = '-',
  countryCode = 'US',
  maxLength,
  ...props
}: TextFieldPhoneNumberProps) {
  const { text, changeText, formatText, tools } = usePhoneNumberText({
    value,
    defaultValue,
    onChangeText,
    countryCode,
  });

  const checkIfAccepted = (typedText: string) => {
    const phoneNumber = getPlainInput(text, typedText);
    if (!tools) return /^[\d-]*$/.test(phoneNumber);
    const countryCallingCode = tools.getCountryCallingCode(countryCode);
    return tools.validatePhoneNumber({ phoneNumber, countryCallingCode, delimiter, maxLength });
  };

  return (
    <TextField
      value={text}
      onChangeText={changeText}
      onChangeTextGuard={checkIfAccepted}
      formatText={(typedText) => formatText(getPlainInput(text, typedText))}
      getCaretPosition={tools?.getCaretPositionAfterFormatting}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="tel"
      textContentType="telephoneNumber"
      keyboardType="phone-pad"
      {...props}
    />
  );
}
