import { type RefObject, useRef } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { AddressType } from '@/domain/addresses/rules/AddressFormValues';
import type { NameProblem } from '@/domain/addresses/rules/checkAddressNames';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { ButtonGroup } from '@/plinth/buttons';
import { TextField } from '@/plinth/fields';
import { Form } from '@/plinth/forms';
import { useKeyboardAvoiderPadding } from '@/plinth/keyboard';
import { theme, useResponsive } from '@/plinth/theme';

import { DeliveryNotes, DeliveryPreference, LONGEST_NOTES } from '../delivery-details/deliveryFields';
import { AddressFormPredictions } from '../search/AddressFormPredictions';
import { AddressFormFooter } from './AddressFormFooter';
import { type AddressFormOptions, useAddressForm } from './useAddressForm';
import { useAddressTypes } from './useAddressTypes';
import { useFieldAboveKeyboard } from './useFieldAboveKeyboard';

interface AddressFormProps extends AddressFormOptions {
  /** Locks the search field, because the address itself must not change. */
  disableAddress?: boolean;
  /** The submit button's label; "Save" by default. */
  submitCta?: string;
  isLoading?: boolean;
  isDeleting?: boolean;
}

/** The form for a delivery address, for use in a dialog. It starts anew each time it is mounted. */
export function AddressForm({ disableAddress, submitCta, isLoading, isDeleting, ...options }: AddressFormProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { keyboardPadding } = useKeyboardAvoiderPadding();
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const notesRefs = useFieldAboveKeyboard(scrollViewRef);
  const { control, values, change, ...form } = useAddressForm(options);
  useTrackEffect(options.editingAddressId ? 'addresses.view' : 'addresses.add');

  return (
    <View style={[styles.form, keyboardPadding]}>
      <ScrollView
        ref={scrollViewRef}
        // Otherwise the first press on a found address would only close the keyboard.
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingHorizontal: match([theme.spacing[4], theme.spacing[6]]) }]}
      >
        <View style={styles.place}>
          <AddressFormPredictions search={form.search} disabled={disableAddress} />
          <Form.TextField
            name="secondaryStreet"
            control={control}
            testID="account.address-form.secondary-street"
            label={formatMessage({ id: 'addresses.secondaryStreet', defaultMessage: 'Apt number, suite, company' })}
            accessibilityLabel={formatMessage({
              id: 'addresses.secondaryStreetA11y',
              defaultMessage: 'Secondary street',
            })}
            hideSubmitButton
            hideNoticeSpace
          />
        </View>
        <DeliveryPreference
          value={values.deliveryPreference}
          onChange={(preference) => change('deliveryPreference', preference)}
        />
        <View ref={notesRefs.wrapperRef}>
          <DeliveryNotes
            ref={notesRefs.inputRef}
            testID="account.address-form.delivery-notes"
            label={formatMessage({ id: 'addresses.notes', defaultMessage: 'Delivery Notes' })}
            placeholder={formatMessage({
              id: 'addresses.notesPlaceholder',
              defaultMessage: 'Security code, building details, etc.',
            })}
            accessibilityLabel={formatMessage(
              {
                id: 'addresses.notesA11y',
                defaultMessage: 'Delivery notes for courier, max of {max_length} characters...',
              },
              { max_length: LONGEST_NOTES },
            )}
            value={values.notes}
            onChangeText={(notes) => change('notes', notes)}
          />
        </View>
        <AddressFormAddressType addressType={values.addressType} {...form.takenNames} onChange={form.chooseType} />
        {values.addressType === AddressType.CUSTOM && (
          <AddressFormCustomNameField
            name={values.name}
            nameProblem={form.nameProblem}
            shouldFocus={form.hasChosenType}
            scrollViewRef={scrollViewRef}
            onChangeText={(name) => change('name', name)}
          />
        )}
      </ScrollView>
      <AddressFormFooter
        submitCta={submitCta}
        canSubmit={form.canSubmit}
        isLoading={isLoading}
        isDeleting={isDeleting}
        onSubmit={form.submit}
        onDelete={form.remove}
      />
    </View>
  );
}

type Props = Parameters<typeof useAddressTypes>[0] & { onChange: (type: AddressType) => void };

export function AddressFormAddressType({ onChange, ...options }: Props) {
  return <ButtonGroup fluid value={options.addressType} items={useAddressTypes(options)} onChange={onChange} />;
}

const LONGEST_NAME = 20;

const notices = {
  duplicate: { id: 'addresses.nameDuplicate', defaultMessage: 'You already have an address with this name' },
  missing: { id: 'addresses.nameMissing', defaultMessage: 'Please inform a custom name for this address' },
} as const;

interface AddressFormCustomNameFieldProps {
  name: string;
  nameProblem?: NameProblem;
  /** Whether the field takes the focus. When it is there as the form opens, the focus stays on the address field. */
  shouldFocus: boolean;
  /** The form's scroll view. */
  scrollViewRef: RefObject<ScrollViewInstance | null>;
  onChangeText: (text: string) => void;
}

export function AddressFormCustomNameField({
  name,
  nameProblem,
  shouldFocus,
  scrollViewRef,
  onChangeText,
}: AddressFormCustomNameFieldProps) {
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

const styles = StyleSheet.create({
  form: { flexGrow: 1, flexShrink: 1 },
  // The first field's raised label needs this space.
  content: { gap: theme.spacing[6], paddingTop: theme.spacing[2], paddingBottom: theme.spacing[6] },
  // The search results lie over the other fields.
  place: { gap: theme.spacing[2], zIndex: theme.zIndex.popover },
});
