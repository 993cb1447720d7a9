/*
 * Translates Android's autocomplete names into the browsers' names through a fixed table, so
 * 'sms-otp' becomes 'one-time-code'.
 */
import type { TextInputProps } from 'react-native';

type AutoComplete = TextInputProps['autoComplete'];

const browserNames: Readonly<Record<string, AutoComplete>> = {
  'name-family': 'family-name',
  'name-given': 'given-name',
  'name-middle': 'additional-name',
  'name-prefix': 'honorific-prefix',
  'name-suffix': 'honorific-suffix',
  password: 'current-password',
  'password-new': 'new-password',
  'postal-address': 'street-address',
  'postal-address-country': 'country',
  'sms-otp': 'one-time-code',
  'username-new': 'username',
};

/** Callers may write Android's names: every platform understands the browsers' ones. */
export function usePlatformSpecificAutocomplete(autoComplete: AutoComplete = 'off'): AutoComplete {
  // Names that aren't in the table, including the default 'off', pass through unchanged.
  return browserNames[autoComplete] ?? autoComplete;
}
