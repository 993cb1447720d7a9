/*
 * Wraps the text field for a delivery address, with its labels, clear button and error notice. It
 * keeps no state: the caller supplies the text and says whether there are results.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { TextField, type TextFieldProps } from '@/plinth/fields';

/** Texts up to this length may still become anything. */
const LONGEST_BEGINNING = 3;

type Props = TextFieldProps & { value: string; hasResults: boolean };

/**
 * The other props come last in the TextField, so they override the defaults given before them.
 */
export function AddressSearchField({ value, hasResults, ...props }: Props) {
  const { formatMessage } = useIntl();
  // Both conditions are needed: "48 " with 3 characters isn't marked without results, "48 P" with
  // 4 is.
  const isInvalid = value.length > LONGEST_BEGINNING && !hasResults;
  return (
    <TextField
      testID="address-search-autocomplete"
      label={formatMessage({ id: 'addresses.searchLabel', defaultMessage: 'Enter your delivery address' })}
      autoComplete="street-address"
      autoCorrect={false}
      clearButtonType="text"
      clearBtnLabel={formatMessage({ id: 'addresses.clear', defaultMessage: 'Clear' })}
      clearBtnAccessibilityHint={formatMessage({ id: 'addresses.clearHint', defaultMessage: 'Clears entered text' })}
      hideSubmitButton
      value={value}
      invalid={isInvalid}
      notice={
        isInvalid
          ? formatMessage({ id: 'addresses.searchInvalid', defaultMessage: 'Enter a valid address' })
          : undefined
      }
      style={styles.input}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ input: { minHeight: 42 } });
