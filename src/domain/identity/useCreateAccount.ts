import { lightFormat } from 'date-fns/lightFormat';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { sendOnce } from '@/order-api/requests';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { identifyBy } from './accountData';
import { CreateAccountDocument, type CreateAccountMutation } from './CreateAccount.generated';
import { signInCustomer } from './signInCustomer';

export interface NewAccount {
  /** The address that the identity provider has confirmed. */
  email?: string;
  accessToken?: string;
  input?: CreateAccountInput;
}

/** Writes "3/04/2026 9:05am". `format` would add more to the app's first script than a screen has. */
function printForTracking(date: Date): string {
  const hours = date.getHours();
  const period = { 0: 'midnight', 12: 'noon' }[hours] ?? (hours < 12 ? 'am' : 'pm');
  return `${lightFormat(date, 'M/dd/yyyy')} ${hours % 12}:${lightFormat(date, 'mm')}${period}`;
}

const messages = {
  failure: { id: '9xai43', defaultMessage: 'Something went wrong, try again in a few moments...' },
  outcomeUnknown: {
    id: 'identity.createAccountOutcomeUnknown',
    defaultMessage: 'We have not heard back about your account. Please try again in a moment.',
  },
} as const;

const FAILURE_ID = 'join.failure';

/** Creates the order API's account for a person who has signed in for the first time. A notice explains a failure. */
export function useCreateAccount(): (account: NewAccount) => Promise<{ hasCreatedAccount: boolean }> {
  const intl = useIntl();
  const client = useClient();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();

  return async ({ email, accessToken, input }) => {
    if (!accessToken || !input) return { hasCreatedAccount: false };
    remove(FAILURE_ID);
    const { outcome, data, error } = await sendOnce<CreateAccountMutation, { hasSignedIn: boolean }>(
      client,
      CreateAccountDocument,
      { input },
      {
        context: identifyBy(accessToken),
        checkAnswer: ({ createAccount }) => createAccount?.__typename === 'CreateAccountSuccess',
        // When the answer gets lost, a sign-in tells the outcome: it works only with an account.
        doubt: {
          ask: () => signInCustomer({ client, accessToken }),
          hasHappened: ({ hasSignedIn }) => hasSignedIn,
          doubtsRefusal: true,
        },
      },
    );
    if (outcome === 'done') {
      const name = `${input.firstName} ${input.lastName}`;
      track('join.success', { name, email, date: printForTracking(new Date()), referred: false });
      return { hasCreatedAccount: true };
    }
    const answer = data?.createAccount;
    const reason = answer?.__typename === 'ValidationError' ? answer.fieldErrors[0]?.message : undefined;
    const text = reason ?? intl.formatMessage(outcome === 'unknown' ? messages.outcomeUnknown : messages.failure);
    push({ id: FAILURE_ID, text, palette: 'caution' });
    track('join.failure', { userError: text, systemError: error?.message });
    return { hasCreatedAccount: false };
  };
}
