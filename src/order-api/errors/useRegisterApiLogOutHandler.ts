import { reloadAppAsync } from 'expo';
import { useEffect, useEffectEvent } from 'react';

import { getStoredText, setStoredText } from '@/device/storage/storage';
import { removeTokens } from '@/services/identity/storedTokens';

import { useLogoutCustomerMutation } from '../documents/LogoutCustomer.generated';
import { useApiClientContext } from '../useApiClientContext';
import { checkIfOutOfReach } from './errorChecks';

interface SignedInCustomer {
  /** Nothing for a guest. */
  customerId?: string;
  /**
   * Takes the new guest session over, if there is one. It must not wait for an operation: they all wait for the log-out
   * to end.
   */
  onLoggedOut: (csrfToken?: string) => void;
}

/** Ends the signed-in state whenever the order API says that nobody is signed in. */
export function useRegisterApiLogOutHandler({ customerId, onLoggedOut }: SignedInCustomer): void {
  const { registerApiLogOutHandler, resetClient } = useApiClientContext();
  const [, logOutCustomer] = useLogoutCustomerMutation();

  const logOut = useEffectEvent(async () => {
    if (!customerId) {
      await restartAsGuest();
      return;
    }
    const { data, error } = await logOutCustomer({ input: { customerId } });
    // Then nothing has ended yet: the next refusal tries again.
    if (checkIfOutOfReach(error)) return;
    const csrfToken = data?.logout?.__typename === 'LogoutSuccess' && data.logout.csrf;
    if (csrfToken) {
      await removeTokens();
      onLoggedOut(csrfToken);
    } else if (!(await restartAsGuest())) {
      // The customer's session is over all the same, and what the cache knows is theirs.
      await resetClient();
      onLoggedOut();
    }
  });

  useEffect(() => registerApiLogOutHandler(() => logOut()), [registerApiLogOutHandler]);
}

const LAST_REFUSAL_KEY = 'last-guest-refusal';

const SAME_CAUSE_MS = 60 * 60_000;

/**
 * Begins anew, without the identity provider's tokens, when the API refuses a session that can't be ended properly.
 * Refusals that go on after the restart have a cause that another one wouldn't cure: then it tells that there was none.
 */
async function restartAsGuest(): Promise<boolean> {
  const now = Date.now();
  const lastRefusal = Number(getStoredText(LAST_REFUSAL_KEY));
  setStoredText(LAST_REFUSAL_KEY, String(now));
  await removeTokens();
  // The clock may have been ahead when the last refusal was noted.
  const isNews = Math.abs(now - lastRefusal) > SAME_CAUSE_MS;
  if (isNews) await reloadAppAsync();
  return isNews;
}
