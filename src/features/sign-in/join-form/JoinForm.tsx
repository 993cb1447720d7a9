/*
 * Lays out the join form and connects its parts. useJoinForm supplies the form state and the
 * rules, which go to the fields and the terms box through form.control, while useSubmitJoinForm
 * turns the same form into a submit function and the state of the check. Both the button and the
 * fields' onSubmit call that one function, so each way of sending takes the same path to
 * onPressJoin.
 */
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Form } from '@/plinth/forms';
import { TextLink } from '@/plinth/links';
import { BodyText, TextSpace } from '@/plinth/text';
import { theme } from '@/plinth/theme';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { JoinFormFields } from './JoinFormFields';
import { TermsAndConditions } from './TermsAndConditions';
import { useJoinForm } from './useJoinForm';
import { type JoinValues, useSubmitJoinForm } from './useSubmitJoinForm';

type Props = {
  /** Given, it can't be changed. */
  predefinedEmail?: string;
  /**
   * Left out, the birthday stays optional: its field is shown, but without a rule.
   */
  isBirthdayRequired?: boolean;
  /**
   * Adds the password field, and with it the password's rule.
   */
  hasPassword?: boolean;
  shouldUseRecaptcha?: boolean;
  /** The account is being created. */
  isLoading: boolean;
  onPressJoin: (values: JoinValues) => unknown;
  /**
   * With this, a line under the title offers signing in. Without it, a gap of fixed height takes
   * the line's place.
   */
  onPressSignIn?: () => void;
  /**
   * The link at the end of the form appears only if this is given.
   */
  onPressUseDifferentAccount?: () => void;
};

/** Asks a new customer for what their account needs. */
export function JoinForm({
  predefinedEmail,
  isBirthdayRequired = false,
  hasPassword = false,
  shouldUseRecaptcha = false,
  isLoading,
  onPressJoin,
  onPressSignIn,
  onPressUseDifferentAccount,
}: Props) {
  const { formatMessage } = useIntl();
  const { form, rules } = useJoinForm({ email: predefinedEmail });
  // react-hook-form tracks which of these properties are read during render, so reading isValid
  // here is what keeps the button up to date.
  const { errors, isValid, isSubmitting } = form.formState;
  const { submit, isChecking, isLoadingCheck, checkProps } = useSubmitJoinForm({
    form,
    shouldUseRecaptcha,
    onPressJoin,
  });
  // Any one of the three shows the button as loading and disables the link to another account. The
  // fields follow isLoading alone, so they stay open during validation and the check.
  const isBusy = isSubmitting || isLoading || isChecking;
  const submitLabel = formatMessage({ id: 'WClepa', defaultMessage: 'Create account' });
  const signInLabel = formatMessage({ id: '1f6Q+h', defaultMessage: 'Sign in' });

  return (
    <PageWrapper safeAreaEdges={['bottom']}>
      <Form.Container {...checkProps}>
        <Form.Title>{formatMessage({ id: 'TBuL9J', defaultMessage: 'Welcome! Create your account' })}</Form.Title>
        {onPressSignIn ? (
          <Form.Subtitle direction="row">
            <BodyText>{formatMessage({ id: 'gZw9Hh', defaultMessage: 'Already have an account?' })}</BodyText>
            <TextSpace />
            <TextLink accessibilityLabel={signInLabel} onPress={onPressSignIn}>
              {signInLabel}
            </TextLink>
          </Form.Subtitle>
        ) : (
          <View style={styles.gap} />
        )}
        <JoinFormFields
          control={form.control}
          rules={rules}
          isDisabled={isLoading}
          isEmailKnown={Boolean(predefinedEmail)}
          isBirthdayRequired={isBirthdayRequired}
          hasPassword={hasPassword}
          onSubmit={submit}
        />
        <TermsAndConditions control={form.control} rules={rules.terms} errorMessage={errors.terms?.message} />
        <Form.SubmitButton
          accessibilityLabel={submitLabel}
          isLoading={isBusy}
          disabled={isLoadingCheck || !isValid}
          onPress={() => submit()}
        >
          {submitLabel}
        </Form.SubmitButton>
        {onPressUseDifferentAccount && (
          <BodyText sizeMatch={['14']} style={styles.otherAccount}>
            {formatMessage({ id: 'TWnkWD', defaultMessage: 'Already have an account?' })}
            <TextSpace />
            <TextLink sizeMatch={['14']} disabled={isBusy} onPress={onPressUseDifferentAccount}>
              {formatMessage({ id: 'dRX/fv', defaultMessage: 'Sign in with a different email' })}
            </TextLink>
          </BodyText>
        )}
      </Form.Container>
    </PageWrapper>
  );
}

/**
 * The gap stands where the subtitle would be when there is no onPressSignIn.
 */
const styles = StyleSheet.create({
  gap: { height: theme.spacing[8] },
  otherAccount: { marginTop: theme.spacing[6], textAlign: 'center' },
});
