/*
 * Renders the inputs of the join form, all bound to the caller's control, so the values and errors
 * live in the form and not here. Fields that aren't asked for are not mounted, which also keeps
 * their rules from being registered: a hidden password or zip code can't block the form. The text
 * fields share one set of props, and the hints below them give way to errors read from the form
 * state.
 */
import { type Control, useFormState } from 'react-hook-form';
import { defineMessages, useIntl } from 'react-intl';

import { getMonthNames } from '@/common/dates/calendarDays';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { Form } from '@/plinth/forms';

import type { JoinFormValues, useJoinForm } from './useJoinForm';

type Props = {
  control: Control<JoinFormValues>;
  /**
   * Taken from the hook's return type, so a rule that is renamed or removed there shows up here as
   * a type error.
   */
  rules: ReturnType<typeof useJoinForm>['rules'];
  isDisabled: boolean;
  /**
   * Locks the e-mail field even while the others can be edited.
   */
  isEmailKnown: boolean;
  isBirthdayRequired: boolean;
  hasPassword: boolean;
  /**
   * Called from the text fields, so the guest can send the form from any of them, for example with
   * Enter.
   */
  onSubmit: () => void;
};

export function JoinFormFields({
  control,
  rules,
  isDisabled,
  isEmailKnown,
  isBirthdayRequired,
  hasPassword,
  onSubmit,
}: Props) {
  const { formatMessage } = useIntl();
  const monthNames = useMonthNames();
  // When the flag is off, the field isn't mounted and the submitted values have no zipCode key.
  const hasZipCode = useFeatureFlag('DEZO-3186-enable-zip-code-field');
  // Spread first into each text field, so a prop written after it wins. The e-mail field relies on
  // this: its own disabled replaces the shared one and adds isEmailKnown. "as const" keeps
  // clearButtonType the literal 'icon' instead of widening it to string.
  const field = { control, disabled: isDisabled, clearButtonType: 'icon', hideSubmitButton: true, onSubmit } as const;
  // Subscribes this component to the errors, so a hint disappears in the same render in which its
  // error arrives. With an error for phoneNumber, for example, helperText becomes undefined and
  // the field's message takes its place.
  const { errors } = useFormState({ control });
  /** The hint is right below the field. An error replaces it. */
  const hint = (name: keyof JoinFormValues, text: string) => ({
    hideNoticeSpace: true,
    helperText: errors[name] ? undefined : text,
  });
  // Serves as both the visible and the accessible label, so the two can't drift apart.
  const birthdayLabel = formatMessage({ id: '7lvFxX', defaultMessage: 'Birthday' });

  return (
    <>
      <Form.Group>
        <Form.TextField
          {...field}
          name="firstName"
          rules={rules.firstName}
          label={formatMessage({ id: 'Vwo8ki', defaultMessage: 'First name' })}
          autoComplete="name-given"
          autoCapitalize="words"
          testID="join-form.first-name"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextField
          {...field}
          name="lastName"
          rules={rules.lastName}
          label={formatMessage({ id: '8CNqDn', defaultMessage: 'Last name' })}
          autoComplete="name-family"
          autoCapitalize="words"
          testID="join-form.last-name"
        />
      </Form.Group>
      <Form.Group>
        <Form.TextField
          {...field}
          name="email"
          rules={rules.email}
          label={formatMessage({ id: 'JiPUop', defaultMessage: 'Email' })}
          autoComplete="email"
          keyboardType="email-address"
          disabled={isDisabled || isEmailKnown}
        />
      </Form.Group>
      <Form.Group>
        <Form.TextFieldPhoneNumber
          {...field}
          name="phoneNumber"
          rules={rules.phoneNumber}
          label={formatMessage({ id: 'b8gSWG', defaultMessage: 'Phone number' })}
          {...hint(
            'phoneNumber',
            formatMessage({ id: '7bNCDd', defaultMessage: 'In case there’s an issue with your order' }),
          )}
          maxLength={10}
          testID="join-form.phone-number"
        />
      </Form.Group>
      {hasZipCode && (
        <Form.Group>
          <Form.TextFieldZipCode
            {...field}
            name="zipCode"
            rules={rules.zipCode}
            label={formatMessage({ id: 'YsINwr', defaultMessage: 'Zip code' })}
            {...hint(
              'zipCode',
              formatMessage({ id: 'lSBi0V', defaultMessage: 'To see your local menu, offers and rewards' }),
            )}
            maxLength={8}
          />
        </Form.Group>
      )}
      {hasPassword && (
        <Form.Group>
          <Form.TextFieldPassword
            {...field}
            name="password"
            rules={rules.password}
            label={formatMessage({ id: 'Ie6cIv', defaultMessage: 'Password' })}
            autoComplete="password-new"
          />
        </Form.Group>
      )}
      <Form.Group>
        <Form.BirthdayPicker
          name="birthday"
          control={control}
          rules={isBirthdayRequired ? rules.birthday : undefined}
          label={birthdayLabel}
          accessibilityLabel={birthdayLabel}
          monthLabel={formatMessage({ id: 'pjboFu', defaultMessage: 'Month' })}
          dayLabel={formatMessage({ id: 'G/TxwI', defaultMessage: 'Day' })}
          monthNames={monthNames}
          helperText={
            isBirthdayRequired
              ? formatMessage({ id: '5WpYdn', defaultMessage: 'Required to create your account' })
              : formatMessage({ id: 'a4/a2Q', defaultMessage: '(optional) So we can celebrate your big day' })
          }
        />
      </Form.Group>
    </>
  );
}

/**
 * The keys have to match the entries of getMonthNames, which useMonthNames looks up here. Each
 * descriptor is written out in full because tools that collect messages read ids and default texts
 * from the source and can't follow computed ones.
 */
const messages = defineMessages({
  'general.month.january': { id: 'qfvESW', defaultMessage: 'January' },
  'general.month.february': { id: 'Maz12b', defaultMessage: 'February' },
  'general.month.march': { id: 'qFdq04', defaultMessage: 'March' },
  'general.month.april': { id: '03o7Om', defaultMessage: 'April' },
  'general.month.may': { id: '0h3tHX', defaultMessage: 'May' },
  'general.month.june': { id: 'IxBIS2', defaultMessage: 'June' },
  'general.month.july': { id: 'ivEYoG', defaultMessage: 'July' },
  'general.month.august': { id: 'yF3lgt', defaultMessage: 'August' },
  'general.month.september': { id: 'liDLRi', defaultMessage: 'September' },
  'general.month.october': { id: 'jiuenn', defaultMessage: 'October' },
  'general.month.november': { id: 'moDK0A', defaultMessage: 'November' },
  'general.month.december': { id: '3pInHA', defaultMessage: 'December' },
});

/** The months' names, January first. */
function useMonthNames(): string[] {
  const { formatMessage } = useIntl();
  // The order comes from getMonthNames, not from the table above, so rearranging the messages
  // doesn't move a month in the picker.
  return getMonthNames().map((month) => formatMessage(messages[month]));
}
