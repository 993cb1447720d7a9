/*
 * Creates the join form's state and the validation rules that its fields register. A rule takes
 * effect only once a mounted field uses it, so optional fields can have rules here without
 * blocking the form.
 */
import { useForm } from 'react-hook-form';
import { useIntl } from 'react-intl';

export interface JoinFormValues {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  /**
   * Missing when the field isn't shown.
   */
  zipCode?: string;
  password?: string;
  /** A month and a day, such as "03/07". */
  birthday?: string;
  terms: boolean;
}

/** Blanks alone don't count as an answer. */
const require = (message: string, pattern = /\S/) => ({ required: message, pattern: { value: pattern, message } });

/** The join form's state, with the rules of its fields. */
export function useJoinForm({ email = '' }: { email?: string }) {
  const { formatMessage } = useIntl();
  // "onTouched" checks a field when it is first left and then on each change. The default e-mail
  // is taken from the first render, so a later one doesn't replace it.
  const form = useForm<JoinFormValues>({ mode: 'onTouched', defaultValues: { email } });
  // "2125551234" passes the phone rule and "212" doesn't. The zip code's pattern has no end
  // anchor, so characters after the first five digits are accepted.
  const rules = {
    firstName: require(formatMessage({ id: '78k8J9', defaultMessage: 'Please enter your first name.' })),
    lastName: require(formatMessage({ id: 'VneAcN', defaultMessage: 'Please enter your last name.' })),
    email: require(formatMessage({ id: 'XeUfIK', defaultMessage: 'Please enter your email address.' })),
    phoneNumber: require(formatMessage({
      id: '/kJRkq',
      defaultMessage: 'Please enter the 10 digits of your phone number.',
    }), /^\d{10}$/),
    zipCode: require(formatMessage({ id: 'VPXXMm', defaultMessage: 'Please enter your zip code.' }), /^\d{5}/),
    password: require(formatMessage({ id: 'VM6+vK', defaultMessage: 'Please choose a password.' })),
    birthday: require(formatMessage({ id: 'RV3t3S', defaultMessage: 'Please choose your birthday.' })),
    terms: {
      required: formatMessage({ id: '22AK9a', defaultMessage: 'Please agree to the terms to create your account.' }),
    },
  };
  return { form, rules };
}
