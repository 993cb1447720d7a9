import { parseIncompletePhoneNumber } from 'libphonenumber-js/min';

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
