import type { UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { formatBirthdayForSubmit } from '@/common/dates/formatBirthdayForSubmit';
import { checkIfRecaptchaEnabled } from '@/common/settings/checkIfRecaptchaEnabled';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { TEST_GRECAPTCHA, useReCaptcha } from '@/plinth/recaptcha';

import type { JoinFormValues } from './useJoinForm';

export interface JoinValues extends JoinFormValues {
  /** In the order API's form, such as "1752-03-07". */
  birthday?: string;
  /** What the reCAPTCHA check answered. */
  grecaptcha: string;
}

interface Submission {
  form: UseFormReturn<JoinFormValues>;
  shouldUseRecaptcha: boolean;
  /** The form waits for it. */
  onPressJoin: (values: JoinValues) => unknown;
}

/** Hands the form's values on once they are complete, and after the invisible check where there is one. */
export function useSubmitJoinForm({ form, shouldUseRecaptcha, onPressJoin }: Submission) {
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isEnabled = shouldUseRecaptcha && checkIfRecaptchaEnabled();
  const { reCaptchaRef, reCaptchaMachine } = useReCaptcha({ isEnabled });
  const [check] = reCaptchaMachine;

  const join = async ({ birthday, ...values }: JoinFormValues, grecaptcha = TEST_GRECAPTCHA) => {
    await onPressJoin({ ...values, birthday: formatBirthdayForSubmit(birthday) || undefined, grecaptcha });
    reCaptchaRef.current?.resetRecaptcha();
  };

  return {
    submit: form.handleSubmit((values) => (isEnabled ? reCaptchaRef.current?.executeRecaptcha() : join(values))),
    isChecking: check.matches('executing'),
    isLoadingCheck: check.matches('loading'),
    /** For the form's container, which holds the check. */
    checkProps: isEnabled && {
      reCaptchaRef,
      reCaptchaMachine,
      onRecaptchaVerify: (answer: string) => answer && join(form.getValues(), answer),
      onRecaptchaError: () =>
        push({
          palette: 'caution',
          text: formatMessage({
            id: 'wrOvsI',
            defaultMessage: 'Something went wrong, try again in a few moments...',
          }),
        }),
    },
  };
}
