import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { checkIfSignedIn } from '@/domain/session/checkIfSignedIn';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { AuthStorage } from '@/order-api/credentials/AuthStorage';
import { getApiError } from '@/order-api/getApiError';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import type { CurrentCustomer } from './customer';
import { type LogoutMutation, useLogoutMutation } from './Logout.generated';

export interface SignOut {
  signOutResponseData?: LogoutMutation['logout'];
  isSigningOut: boolean;
  isSignedOut: boolean;
  /** Ends the session at the order API and tells whether that worked; `useEndSession` has the rest of a sign-out. */
  signOut: () => Promise<boolean>;
}

export function useSignOut({ customer }: { customer: CurrentCustomer }): SignOut {
  const intl = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const client = useClient();
  const [{ data: lastAnswer }, logOut] = useLogoutMutation();
  const [isSigningOut, setIsSigningOut] = useState(false);

  async function signOut(): Promise<boolean> {
    if (!customer.id) return false;
    setIsSigningOut(true);
    const { data, error } = await logOut({ input: { customerId: customer.id } });
    const logout = data?.logout;
    // Before all else: the log-out makes every query on the screen ask again, as the guest whose token this is.
    if (logout?.__typename === 'LogoutSuccess' && logout.csrf) AuthStorage.setToken(logout.csrf);

    const hasEnded = error?.networkError
      ? (await checkIfSignedIn(client)) === false
      : logout && logout.__typename !== 'ValidationError' && !error;
    setIsSigningOut(false);
    if (hasEnded) {
      track('logout.success');
      track('account.logged_out_view');
      return true;
    }
    const text = intl.formatMessage({
      id: 'Tg042p',
      defaultMessage: 'Something went wrong, try again in a few moments...',
    });
    track('logout.failure', { userError: text, systemError: getApiError(error, data) });
    push({ text, palette: 'caution' });
    return false;
  }

  return { signOutResponseData: lastAnswer?.logout, isSigningOut, isSignedOut: !customer.id, signOut };
}
