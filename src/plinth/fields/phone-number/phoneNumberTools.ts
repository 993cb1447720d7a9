/** Everything that needs the library of phone numbers, which is loaded with a field, as it is so large. */
export { getCountryCallingCode, isValidPhoneNumber } from 'libphonenumber-js/min';
export { getCaretPositionAfterFormatting } from './getCaretPositionAfterFormatting';
export { formatAndMinifyPhoneNumber, parsePhoneNumber, validatePhoneNumber } from './phoneNumbers';
