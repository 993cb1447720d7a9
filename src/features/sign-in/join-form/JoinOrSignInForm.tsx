/*
 * Holds the join form together with its terms box and its submission, and wraps it for the last
 * step of a sign-in. A submit first validates the fields; then the values go straight to
 * onPressJoin or, with the check switched on, wait until reCAPTCHA answers. The check's callbacks
 * reach the form's container through checkProps, and its state comes back as isChecking and
 * isLoadingCheck, which hold the button. The values stay in the react-hook-form state throughout,
 * so a failed check loses none of them.
 */
import { useEffect, useRef } from 'react';
import type { Control, UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { type HostInstance, StyleSheet, View } from 'react-native';

import { formatBirthdayForSubmit } from '@/common/dates/calendarDays';
import { checkIfRecaptchaEnabled } from '@/common/settings/environment';
import { webOnlyProps } from '@/device/platform/platform';
import { organizationPages } from '@/domain/content/organization-links/OrganizationLinksSection';
import { focusableRegion } from '@/plinth/focus/focusableRegion';
import { focusOnElement } from '@/plinth/focus/focusOnElement';
import { Form } from '@/plinth/forms';
import { TextLink } from '@/plinth/links';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { TEST_GRECAPTCHA, useReCaptcha } from '@/plinth/recaptcha';
import { TagAlert } from '@/plinth/tags';
import { BodyText, TextSpace } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { PageWrapper } from '@/ui/page/PageWrapper';

import { JoinFormFields } from './JoinFormFields';
import { type JoinFormValues, useJoinForm } from './useJoinForm';

type Props = {
  /** The address that the identity provider has confirmed. */
  email?: string;
  /**
   * Locks the text fields, shows the button as loading and disables the link to another account.
   */
  isLoading: boolean;
  /**
   * Receives the complete values, with the birthday already formatted and an answer for reCAPTCHA
   * filled in.
   */
  onSubmit: (values: JoinValues) => void;
  onSignInUsingDifferentAccount: () => void;
};

/** The join form as the last step of a sign-in. */
export function JoinOrSignInForm({ email, isLoading, onSubmit, onSignInUsingDifferentAccount }: Props) {
  return (
    <View style={styles.view}>
      <JoinForm
        predefinedEmail={email}
        isLoading={isLoading}
        onPressJoin={onSubmit}
        onPressUseDifferentAccount={onSignInUsingDifferentAccount}
      />
    </View>
  );
}

type JoinFormProps = {
  /** With this, the guest can't change the e-mail address. */
  predefinedEmail?: string;
  /**
   * Decides whether the birthday gets a rule. The field is shown either way.
   */
  isBirthdayRequired?: boolean;
  hasPassword?: boolean;
  /**
   * A request, not a guarantee: the check runs only if the environment has it enabled too.
   */
  shouldUseRecaptcha?: boolean;
  /** Whether the account is being created. */
  isLoading: boolean;
  onPressJoin: (values: JoinValues) => unknown;
  /**
   * Given, it adds a sign-in line under the title. Otherwise a gap keeps the title away from the
   * fields.
   */
  onPressSignIn?: () => void;
  onPressUseDifferentAccount?: () => void;
};

/** The form for a new customer's data. */
export function JoinForm({
  predefinedEmail,
  isBirthdayRequired = false,
  hasPassword = false,
  shouldUseRecaptcha = false,
  isLoading,
  onPressJoin,
  onPressSignIn,
  onPressUseDifferentAccount,
}: JoinFormProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const { form, rules } = useJoinForm({ email: predefinedEmail });
  // Reading these during render subscribes the form to them. Without the read of isValid, the
  // button wouldn't follow the guest's answers.
  const { errors, isValid, isSubmitting } = form.formState;
  const { submit, isChecking, isLoadingCheck, checkProps } = useSubmitJoinForm({
    form,
    shouldUseRecaptcha,
    onPressJoin,
  });
  // Covers the stages of a submission: validation and a join without the check (isSubmitting), the
  // check (isChecking) and the caller's own work (isLoading). The fields lock on isLoading alone.
  const isBusy = isSubmitting || isLoading || isChecking;
  const submitLabel = formatMessage({ id: 'WClepa', defaultMessage: 'Create account' });
  const signInLabel = formatMessage({ id: '1f6Q+h', defaultMessage: 'Sign in' });

  // What had the focus has gone with the step before.
  const heading = useRef<HostInstance>(null);
  // Runs once, after the first render, so a later render can't pull the focus out of a field. On
  // the web the heading gets tabIndex -1, which lets a script focus it without making it a stop
  // for the Tab key.
  useEffect(() => focusOnElement(heading), []);

  return (
    <PageWrapper safeAreaEdges={['bottom']}>
      <Form.Container {...checkProps}>
        <Form.Title ref={heading} {...webOnlyProps({ tabIndex: -1 })} style={focusableRegion.style}>
          {formatMessage({ id: 'TBuL9J', defaultMessage: 'Welcome! Create your account' })}
        </Form.Title>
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
      {isXS && <View style={styles.bannerRoom} />}
    </PageWrapper>
  );
}

type TermsAndConditionsProps = {
  control: Control<JoinFormValues>;
  /**
   * A checkbox needs no pattern: for react-hook-form, false already counts as a missing answer to
   * a required field.
   */
  rules: { required: string };
  errorMessage?: string;
};

/**
 * Kept outside the component so that each render passes the same array.
 */
const sizeMatch = ['14'] as const;

/**
 * The links append their paths to this without a slash between, so it has to end in one.
 */
const { home } = organizationPages;

/** The checkbox for the terms. The text is beside it, since a press on its links must not tick the box. */
export function TermsAndConditions({ control, rules, errorMessage }: TermsAndConditionsProps) {
  const { formatMessage } = useIntl();
  // The live region at the end is rendered even when there is no error. Screen readers announce
  // changes inside a region they already know, so mounting it together with its message could
  // leave the message unread. hidesError leaves showing the message to that region.
  return (
    <View style={styles.group}>
      <View style={styles.row}>
        <Form.Checkbox
          name="terms"
          control={control}
          rules={rules}
          hidesError
          testID="check-terms"
          accessibilityLabel={formatMessage({ id: 'IVcS71', defaultMessage: 'Terms and conditions' })}
        />
        <BodyText sizeMatch={sizeMatch} style={styles.text}>
          {formatMessage({ id: 'ScGalb', defaultMessage: "I agree to Ostrel's" })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}terms/`} testID="link-terms-of-use">
            {formatMessage({ id: 'DhxcwE', defaultMessage: 'terms of use' })}
          </TextLink>
          <TextSpace />
          {formatMessage({ id: '6YClj2', defaultMessage: 'and' })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}privacy-policy/`} testID="link-privacy-policy">
            {formatMessage({ id: 'BdwPqS', defaultMessage: 'privacy policy' })}
          </TextLink>
          {formatMessage({
            id: 'kZUZ+5',
            defaultMessage: ', and to my enrollment in ot rewards as provided in the',
          })}
          <TextSpace />
          <TextLink sizeMatch={sizeMatch} href={`${home}rewards-agreement`} testID="link-loyalty-terms">
            {formatMessage({ id: 'MG8brQ', defaultMessage: 'terms' })}
          </TextLink>
          {formatMessage({ id: 'mY7aUL', defaultMessage: '.' })}
        </BodyText>
      </View>
      <View aria-live="polite">{errorMessage && <TagAlert palette="caution">{errorMessage}</TagAlert>}</View>
    </View>
  );
}

interface JoinValues extends JoinFormValues {
  /** In the order API's form, such as "1752-03-07". */
  birthday?: string;
  /** The answer of the reCAPTCHA check. */
  grecaptcha: string;
}

interface Submission {
  form: UseFormReturn<JoinFormValues>;
  shouldUseRecaptcha: boolean;
  /** The form stays locked until the promise settles. */
  onPressJoin: (values: JoinValues) => unknown;
}

/**
 * A fixed id, so that each failure of the check refers to the same banner.
 */
const CHECK_FAILURE_ID = 'join.check-failure';

/** Submits the form's values once they are complete and, if it is switched on, after the invisible reCAPTCHA check. */
function useSubmitJoinForm({ form, shouldUseRecaptcha, onPressJoin }: Submission) {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  // Both switches have to be on. If either is off, submit calls join directly and checkProps is
  // false, which adds nothing when it is spread into the container.
  const isEnabled = shouldUseRecaptcha && checkIfRecaptchaEnabled();
  const { reCaptchaRef, reCaptchaMachine } = useReCaptcha({ isEnabled });
  // The first entry is the machine's current state, from which the two flags below are read.
  const [check] = reCaptchaMachine;

  // The birthday is taken out of the other values because it changes its form on the way: "03/07"
  // is sent as "1752-03-07". The default for grecaptcha serves the path without a check, where no
  // answer exists.
  const join = async ({ birthday, ...values }: JoinFormValues, grecaptcha = TEST_GRECAPTCHA) => {
    // An empty result becomes undefined, so a birthday that was left out isn't sent as an empty
    // text.
    await onPressJoin({ ...values, birthday: formatBirthdayForSubmit(birthday) || undefined, grecaptcha });
    // An answer is good for one request, so the check is reset for a possible next attempt. The
    // ref has no current value when the check is off.
    reCaptchaRef.current?.resetRecaptcha();
  };

  // handleSubmit calls back only if every rule passes. Without the check it waits for the promise
  // of join, which keeps isSubmitting true until onPressJoin settles. With the check, the callback
  // merely starts it, and join follows later from onRecaptchaVerify.
  return {
    submit: form.handleSubmit((values) => (isEnabled ? reCaptchaRef.current?.executeRecaptcha() : join(values))),
    isChecking: check.matches('executing'),
    isLoadingCheck: check.matches('loading'),
    /** Props for the form's container, which holds the check. */
    checkProps: isEnabled && {
      reCaptchaRef,
      reCaptchaMachine,
      // The check hands over only its answer, so the values are read from the form again at this
      // point. An empty answer doesn't submit anything.
      onRecaptchaVerify: (answer: string) => answer && join(form.getValues(), answer),
      // join isn't called here, so no account is requested. The guest sees the banner and can
      // press the button again with the answers kept.
      onRecaptchaError: () => {
        const text = { id: 'wrOvsI', defaultMessage: 'Something went wrong, try again in a few moments...' };
        replace({ id: CHECK_FAILURE_ID, palette: 'caution', text: formatMessage(text) });
      },
    },
  };
}

/**
 * In the terms row, flex: 1 gives the text the width that the checkbox leaves, so long text wraps
 * beside the box. bannerRoom is rendered on the XS breakpoint only.
 */
const styles = StyleSheet.create({
  view: { flex: 1 },
  gap: { height: theme.spacing[8] },
  // On phones, the banner of a refusal covers the end of the page. This space lets the guest scroll the form above it.
  bannerRoom: { height: 120 },
  otherAccount: { marginTop: theme.spacing[6], textAlign: 'center' },
  group: { gap: theme.spacing[2] },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  text: { flex: 1 },
});
