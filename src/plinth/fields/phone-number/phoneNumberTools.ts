/** All that needs the library of the world's phone numbers: too large for a first page, it is loaded with a field. */
export { getCountryCallingCode } from 'libphonenumber-js/min';
export { formatAndMinifyPhoneNumber } from './formatAndMinifyPhoneNumber';
export { getCaretPositionAfterFormatting } from './getCaretPositionAfterFormatting';
export { parsePhoneNumber } from './parsePhoneNumber';
export { validatePhoneNumber } from './validatePhoneNumber';
