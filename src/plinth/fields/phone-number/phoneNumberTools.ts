/** All that needs the library of the world's phone numbers: too large for a first page, it is loaded with a field. */
export { getCountryCallingCode, isValidPhoneNumber } from 'libphonenumber-js/min';
export { getCaretPositionAfterFormatting } from './getCaretPositionAfterFormatting';
export { formatAndMinifyPhoneNumber, parsePhoneNumber, validatePhoneNumber } from './phoneNumbers';
