import { AsYouType, type CountryCode, getCountryCallingCode, parseIncompletePhoneNumber } from 'libphonenumber-js/min';

import { minifyPhoneNumber } from '@/common/text/text';

/** The two forms of a typed number: one to show, and its digits alone, without the country's calling code. */
export function parsePhoneNumber(text: string, countryCode: CountryCode = 'US') {
  const digits = parseIncompletePhoneNumber(text);
  const callingCode = getCountryCallingCode(countryCode);
  return {
    formatted: formatAndMinifyPhoneNumber(digits, countryCode),
    parsed: digits.startsWith(callingCode) ? digits.slice(callingCode.length) : digits,
  };
}

/** As much of a number as there is, in the groups of its country: "2125551" gives "212-555-1". */
export function formatAndMinifyPhoneNumber(text: string, countryCode: CountryCode = 'US'): string {
  return minifyPhoneNumber(new AsYouType(countryCode).input(text));
}

type TypedPhoneNumber = {
  phoneNumber: string;
  countryCallingCode: string;
  delimiter?: string;
  /** In digits, the calling code not counted. */
  maxLength?: number;
};

/** Whether a text may stand in a phone-number field while it is being typed. */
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
