import { useRouter } from 'expo-router';

import { forgetCustomerNotes } from '@/domain/customer/customerNotes';
import { useNavigationReset } from '@/domain/navigation/navigationReset';
import { authLogger, useSendLogoutToAuthMachine } from '@/domain/session/authState';
import { useApiClientContext } from '@/order-api/useApiClientContext';
import { removeTokens } from '@/services/identity/storedTokens';

interface SessionEnd {
  /** The new guest session's token, unless it is stored already. */
  csrfToken?: string;
  /** Set when the guest didn't ask to sign out. The screens that were open stay below the account menu. */
  keepScreens?: boolean;
}

const accountMenu = {
  index: 0,
  routes: [{ name: '(tabs)', state: { routes: [{ name: 'account', state: { routes: [{ name: 'menu/index' }] } }] } }],
};

/**
 * Every sign-out ends with this, once the order API has ended the session. The phone then belongs to a guest, and shows
 * the account menu.
 */
export function useEndSession(): (end?: SessionEnd) => Promise<void> {
  const router = useRouter();
  const resetNavigation = useNavigationReset();
  const { resetClient } = useApiClientContext();
  const sendLogout = useSendLogoutToAuthMachine();

  return async ({ csrfToken, keepScreens = false } = {}) => {
    // The app doesn't wait for this: the next request already goes without the tokens.
    removeTokens().catch((error) => authLogger.warn('The tokens stay in the storage', error));
    forgetCustomerNotes();
    sendLogout(csrfToken);
    if (keepScreens) {
      router.navigate('/account/menu');
      return;
    }
    await resetClient();
    resetNavigation(accountMenu);
  };
}
