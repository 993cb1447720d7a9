import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { checkIfSignedIn } from '@/domain/session/checkIfSignedIn';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import type { CurrentCustomer } from './customer';
import { LogoutDocument, type LogoutMutation } from './Logout.generated';

export interface SignOut {
  signOutResponseData?: LogoutMutation['logout'];
  isSigningOut: boolean;
  isSignedOut: boolean;
  /** Ends the session at the order API, and tells whether that worked. `useEndSession` does the rest of a sign-out. */
  signOut: () => Promise<boolean>;
}

const messages = {
  failure: { id: 'Tg042p', defaultMessage: 'Something went wrong, try again in a few moments...' },
  outcomeUnknown: {
    id: 'account.signOutOutcomeUnknown',
    defaultMessage: 'We have not heard back about your sign-out. Please try again in a moment.',
  },
} as const;

export const SIGN_OUT_FAILURE_ID = 'sign-out-failure';

export function useSignOut({ customer }: { customer: CurrentCustomer }): SignOut {
  const intl = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const client = useClient();
  const [lastAnswer, setLastAnswer] = useState<LogoutMutation['logout']>();
  const [isSigningOut, setIsSigningOut] = useState(false);

  async function signOut(): Promise<boolean> {
    if (!customer.id) return false;
    remove(SIGN_OUT_FAILURE_ID);
    setIsSigningOut(true);
    const { outcome, data, error } = await sendOnce<LogoutMutation, boolean>(
      client,
      LogoutDocument,
      { input: { customerId: customer.id } },
      {
        checkAnswer: ({ logout }) => Boolean(logout) && logout?.__typename !== 'ValidationError',
        doubt: { ask: () => checkIfSignedIn(client), hasHappened: (isSignedIn) => !isSignedIn },
      },
    );
    setLastAnswer(data?.logout);
    setIsSigningOut(false);
    if (outcome === 'done') {
      track('logout.success');
      track('account.logged_out_view');
      return true;
    }
    const text = intl.formatMessage(outcome === 'unknown' ? messages.outcomeUnknown : messages.failure);
    track('logout.failure', { userError: text, systemError: getApiError(error, data) });
    push({ id: SIGN_OUT_FAILURE_ID, text, palette: 'caution' });
    return false;
  }

  return { signOutResponseData: lastAnswer, isSigningOut, isSignedOut: !customer.id, signOut };
}
