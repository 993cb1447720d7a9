import { type CountryCode, getCountryCallingCode, parseIncompletePhoneNumber } from 'libphonenumber-js/min';

import { formatAndMinifyPhoneNumber } from './formatAndMinifyPhoneNumber';

/** The two forms of a typed number: one to show, and its digits alone, without the country's calling code. */
export function parsePhoneNumber(text: string, countryCode: CountryCode = 'US') {
  const digits = parseIncompletePhoneNumber(text);
  const callingCode = getCountryCallingCode(countryCode);
  return {
    formatted: formatAndMinifyPhoneNumber(digits, countryCode),
    parsed: digits.startsWith(callingCode) ? digits.slice(callingCode.length) : digits,
  };
}
