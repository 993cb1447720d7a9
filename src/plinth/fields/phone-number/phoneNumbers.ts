import { AsYouType, type CountryCode, getCountryCallingCode, parseIncompletePhoneNumber } from 'libphonenumber-js/min';

import { minifyPhoneNumber } from '@/common/text/text';

/** Reads a typed number. Returns it formatted, and as plain digits without the country's calling code. */
export function parsePhoneNumber(text: string, countryCode: CountryCode = 'US') {
  const digits = parseIncompletePhoneNumber(text);
  const callingCode = getCountryCallingCode(countryCode);
  return {
    formatted: formatAndMinifyPhoneNumber(digits, countryCode),
    parsed: digits.startsWith(callingCode) ? digits.slice(callingCode.length) : digits,
  };
}

/** Formats an incomplete number in its country's groups: "2125551" gives "212-555-1". */
export function formatAndMinifyPhoneNumber(text: string, countryCode: CountryCode = 'US'): string {
  return minifyPhoneNumber(new AsYouType(countryCode).input(text));
}

type TypedPhoneNumber = {
  phoneNumber: string;
  countryCallingCode: string;
  delimiter?: string;
  /** The number of digits, without the calling code. */
  maxLength?: number;
};

/** Whether a phone-number field accepts this text while the guest types. */
export function validatePhoneNumber({
  phoneNumber,
  countryCallingCode,
  delimiter = '-',
  maxLength = Number.POSITIVE_INFINITY,
}: TypedPhoneNumber): boolean {
  const digits = parseIncompletePhoneNumber(phoneNumber);
  const limit = digits.startsWith(countryCallingCode) ? maxLength + countryCallingCode.length : maxLength;
  const isNumber = !Number.isNaN(Number(phoneNumber.replaceAll(delimiter, '')));
  return isNumber && !phoneNumber.includes(delimiter.repeat(2)) && digits.length <= limit;
}
