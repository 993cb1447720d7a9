import { AsYouType, type CountryCode } from 'libphonenumber-js/min';

import { minifyPhoneNumber } from '@/common/text/minifyPhoneNumber';

/** As much of a number as there is, in the groups of its country: "2125551" gives "212-555-1". */
export function formatAndMinifyPhoneNumber(text: string, countryCode: CountryCode = 'US'): string {
  return minifyPhoneNumber(new AsYouType(countryCode).input(text));
}
