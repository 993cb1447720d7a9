/*
 * Shows the customer's profile as a form and passes the edits to submitForm. useProfileForm holds
 * the form, its rules and the list of changed fields, while this component adds the layout, the
 * tracking and the focus. As long as sent is given, a save is under way: the text fields are
 * disabled and submit does nothing. When submitForm gives a record, the form takes it over;
 * otherwise the input stays, so that it can be sent again.
 */
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { monthMessages } from '@/domain/orders/dayLabels';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { focusOnElement } from '@/plinth/focus/focusOnElement';
import { Form } from '@/plinth/forms';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { getProfileValues, type ProfileRecord, type ProfileValues } from './profileValues';
import { useProfileForm } from './useProfileForm';

interface ProfileFormProps {
  customer: ProfileRecord;
  /** What is being saved. A form that is opened meanwhile starts with it. */
  sent?: ProfileValues;
  /** Gives the new record, or nothing when it is not saved. */
  submitForm: (values: ProfileValues) => Promise<ProfileRecord | undefined>;
  /**
   * Called after cancel has reset the form. ProfileScreen passes it only at the XS breakpoint,
   * where cancelling also leaves the page.
   */
  onFormReset?: () => void;
}

export function ProfileForm({ customer, sent, submitForm, onFormReset }: ProfileFormProps) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  // Used twice, and both uses must agree: useProfileForm gets it, and the zip code field below is
  // rendered only with it.
  const hasZipCode = useFeatureFlag('DEZO-3186-enable-zip-code-field');
  const { form, rules, changedFields, isSubmitAllowed, resetForm, takeOver } = useProfileForm({
    customer,
    sent,
    hasZipCode,
  });
  // Derived from the prop and not from the form's own state. So a form that is mounted again
  // during a save is locked as well.
  const isSubmitting = sent !== undefined;

  const saveButton = useRef<HostInstance>(null);
  // The callback runs only when the values have passed the rules, so invalid input is neither
  // tracked nor sent.
  const save = form.handleSubmit(async (values) => {
    // The fields are disabled during the save, and a disabled field loses the focus. So it moves to the button.
    focusOnElement(saveButton);
    // This is the list from the render in which the save began, so the new record can't empty it
    // first. Editing just the first name gives ['firstName'].
    track('account.profile_saved', { changedFields });
    const record = await submitForm(values);
    // Takes the values from the answer and not from the input, as the server has the last word on
    // what was saved. Without a record nothing is touched, and the form can be submitted again.
    if (record) takeOver(getProfileValues(record), values);
  });
  // The button is only marked as disabled and still gets presses, and the text fields call this
  // too. So this check is what stops a save without changes, or a second one during the first.
  const submit = () => {
    if (isSubmitAllowed && !isSubmitting) save();
  };
  const cancel = () => {
    // Drops the edits before the callback, which may leave the page.
    resetForm();
    onFormReset?.();
  };

  // Spread first in each text field, so that a prop after it wins. The email field uses this: its
  // own disabled keeps it locked at all times, not just during a save.
  const field = { control: form.control, disabled: isSubmitting, hideSubmitButton: true, onSubmit: submit } as const;
  // Serves as the visible label and as the accessibility label. The month names below it come from
  // passing 0 to 11, not 1 to 12, to monthMessages.
  const birthdayLabel = formatMessage({ id: 'formBirthday', defaultMessage: 'Birthday' });
  return (
    <View style={styles.form}>
      <Form.Group>
        <Form.TextField
          {...field}
          name="firstName"
          rules={rules.firstName}
          label={formatMessage({ id: 'formFirstName', defaultMessage: 'First name' })}
          autoComplete="name-given"
          autoCapitalize="words"
          testID="account.profile.firstName"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextField
          {...field}
          name="lastName"
          rules={rules.lastName}
          label={formatMessage({ id: 'formLastName', defaultMessage: 'Last name' })}
          autoComplete="name-family"
          autoCapitalize="words"
          testID="account.profile.lastName"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextField
          {...field}
          name="email"
          label={formatMessage({ id: 'formEmail', defaultMessage: 'Email' })}
          autoComplete="email"
          keyboardType="email-address"
          disabled
          testID="account.profile.email"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextFieldPhoneNumber
          {...field}
          name="phoneNumber"
          rules={rules.phoneNumber}
          label={formatMessage({ id: 'formPhoneNumber', defaultMessage: 'Phone number' })}
          maxLength={10}
          testID="account.profile.phoneNumber"
        />
      </Form.Group>
      {hasZipCode && (
        <Form.Group>
          <Form.TextFieldZipCode
            {...field}
            name="zipCode"
            rules={rules.zipCode}
            label={formatMessage({ id: 'formZipCode', defaultMessage: 'Zip code' })}
            maxLength={8}
            testID="account.profile.zipCode"
          />
        </Form.Group>
      )}
      <Form.Group {...useA11ySelector(A11Y_SELECTORS.ACCOUNT.PROFILE.BIRTHDAY_CONTAINER).props}>
        <Form.BirthdayPicker
          name="birthday"
          control={form.control}
          label={birthdayLabel}
          accessibilityLabel={birthdayLabel}
          monthLabel={formatMessage({ id: 'profileFormMonth', defaultMessage: 'Month' })}
          dayLabel={formatMessage({ id: 'profileFormDay', defaultMessage: 'Day' })}
          monthNames={Array.from({ length: 12 }, (_, month) => formatMessage(monthMessages, { month }))}
          helperText={formatMessage({
            id: 'joinBirthdayHelperText',
            defaultMessage: '(optional) So we can celebrate your big day',
          })}
        />
      </Form.Group>
      <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
        <Form.SubmitButton
          palette="secondary"
          testID="account.profile.cancel-button"
          disabled={isSubmitting}
          onPress={cancel}
        >
          {formatMessage({ id: 'accountProfileCancel', defaultMessage: 'Cancel' })}
        </Form.SubmitButton>
        <Form.SubmitButton
          ref={saveButton}
          testID="account.profile.save-button"
          // When all is saved, the button is only marked as disabled, so that it keeps the focus.
          ariaDisabled={!isSubmitAllowed}
          isLoading={isSubmitting}
          onPress={submit}
        >
          {formatMessage({ id: 'accountProfileSave', defaultMessage: 'Save' })}
        </Form.SubmitButton>
      </HStack>
    </View>
  );
}

// The first field's raised label needs this space.
const styles = StyleSheet.create({ form: { paddingTop: theme.spacing[2] } });
