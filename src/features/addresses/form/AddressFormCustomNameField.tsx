import type { RefObject } from 'react';
import { useIntl } from 'react-intl';
import { type ScrollViewInstance, View } from 'react-native';

import type { NameProblem } from '@/domain/addresses/rules/checkAddressNames';
import { TextField } from '@/plinth/fields';

import { useFieldAboveKeyboard } from './useFieldAboveKeyboard';

const LONGEST_NAME = 20;

const notices = {
  duplicate: { id: 'addresses.nameDuplicate', defaultMessage: 'You already have an address with this name' },
  missing: { id: 'addresses.nameMissing', defaultMessage: 'Please inform a custom name for this address' },
} as const;

interface Props {
  name: string;
  nameProblem?: NameProblem;
  /** Whether the customer has asked for the field: a form that opens with it begins with the address. */
  shouldFocus: boolean;
  /** Of the form. */
  scrollViewRef: RefObject<ScrollViewInstance | null>;
  onChangeText: (text: string) => void;
}

export function AddressFormCustomNameField({ name, nameProblem, shouldFocus, scrollViewRef, onChangeText }: Props) {
  const { formatMessage } = useIntl();
  const { wrapperRef, inputRef } = useFieldAboveKeyboard(scrollViewRef);
  const label = formatMessage({ id: 'addresses.customName', defaultMessage: 'Custom Name' });
  return (
    <View ref={wrapperRef}>
      <TextField
        ref={inputRef}
        testID="account.address-form.custom-name"
        label={label}
        accessibilityLabel={label}
        accessibilityHint={label}
        autoFocus={shouldFocus}
        hideSubmitButton
        maxLength={LONGEST_NAME}
        value={name}
        invalid={nameProblem !== undefined}
        notice={nameProblem && formatMessage(notices[nameProblem])}
        onChangeText={onChangeText}
      />
    </View>
  );
}
