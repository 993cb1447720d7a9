import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { getApiError } from '@/order-api/getApiError';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import type { CurrentCustomer } from './emptyCustomer';
import type { LogoutMutation } from './Logout.generated';
import { logOut } from './logOut';

export interface SignOut {
  signOutResponseData?: LogoutMutation['logout'];
  isSigningOut: boolean;
  isSignedOut: boolean;
  /** Ends the session at the order API and tells whether that worked. `useEndSession` does the rest. */
  signOut: () => Promise<boolean>;
}

export function useSignOut({ customer }: { customer: CurrentCustomer }): SignOut {
  const client = useClient();
  const intl = useIntl();
  const { track } = useTelemetry();
  const { push } = useNoticeBannersStackContext();
  const [state, setState] = useState<Pick<SignOut, 'signOutResponseData' | 'isSigningOut'>>({ isSigningOut: false });

  async function signOut(): Promise<boolean> {
    if (!customer.id) return false;
    setState({ isSigningOut: true });
    const { data, error } = await logOut(client, customer.id);
    setState({ isSigningOut: false, signOutResponseData: data?.logout });

    if (data?.logout && data.logout.__typename !== 'ValidationError' && !error) {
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

  return { ...state, isSignedOut: !customer.id, signOut };
}
