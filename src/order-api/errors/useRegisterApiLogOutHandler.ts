import { reloadAppAsync } from 'expo';
import { useEffect, useEffectEvent } from 'react';

import { getStoredText, setStoredText } from '@/device/storage/storage';
import { removeTokens } from '@/services/identity/storedTokens';

import { useLogoutCustomerMutation } from '../documents/LogoutCustomer.generated';
import { useApiClientContext } from '../useApiClientContext';
import { checkIfOutOfReach } from './errorChecks';

interface SignedInCustomer {
  /** Undefined for a guest. */
  customerId?: string;
  /**
   * Called with the token of the new guest's session, if there is one. It must not wait for an operation, since all
   * operations wait until the log-out has ended.
   */
  onLoggedOut: (csrfToken?: string) => void;
}

/** Logs the customer out in the app whenever the order API says that no customer is signed in. */
export function useRegisterApiLogOutHandler({ customerId, onLoggedOut }: SignedInCustomer): void {
  const { registerApiLogOutHandler, resetClient } = useApiClientContext();
  const [, logOutCustomer] = useLogoutCustomerMutation();

  const logOut = useEffectEvent(async () => {
    if (!customerId) {
      await restartAsGuest();
      return;
    }
    const { data, error } = await logOutCustomer({ input: { customerId } });
    // The log-out hasn't reached the API, so the customer stays signed in. The next refusal tries again.
    if (checkIfOutOfReach(error)) return;
    const csrfToken = data?.logout?.__typename === 'LogoutSuccess' && data.logout.csrf;
    if (csrfToken) {
      await removeTokens();
      onLoggedOut(csrfToken);
    } else if (!(await restartAsGuest())) {
      // The customer's session has ended anyway, so their data must leave the cache.
      await resetClient();
      onLoggedOut();
    }
  });

  useEffect(() => registerApiLogOutHandler(() => logOut()), [registerApiLogOutHandler]);
}

const LAST_REFUSAL_KEY = 'last-guest-refusal';

const SAME_CAUSE_MS = 60 * 60_000;

/**
 * Restarts the app without the identity provider's tokens, when the API refuses a session and can't end it. When the
 * refusals continue after a restart, another one wouldn't help. Returns whether the app restarts.
 */
async function restartAsGuest(): Promise<boolean> {
  const now = Date.now();
  const lastRefusal = Number(getStoredText(LAST_REFUSAL_KEY));
  setStoredText(LAST_REFUSAL_KEY, String(now));
  await removeTokens();
  // The difference may be negative, when the clock was ahead at the last refusal.
  const isNews = Math.abs(now - lastRefusal) > SAME_CAUSE_MS;
  if (isNews) await reloadAppAsync();
  return isNews;
}
