import { useEffect, useEffectEvent } from 'react';

import { removeTokens } from '@/services/identity/removeTokens';

import { useLogoutCustomerMutation } from '../documents/LogoutCustomer.generated';
import { useApiClientContext } from '../useApiClientContext';
import { checkIfOutOfReach } from './checkIfOutOfReach';
import { restartAsGuest } from './restartAsGuest';

interface SignedInCustomer {
  /** Nothing for a guest. */
  customerId?: string;
  /** Takes the new guest session over. It must not wait for an operation: they all wait for the log-out to end. */
  onLoggedOut: (csrfToken: string) => void;
}

/** Ends the signed-in state whenever the order API says that nobody is signed in. */
export function useRegisterApiLogOutHandler({ customerId, onLoggedOut }: SignedInCustomer): void {
  const { registerApiLogOutHandler } = useApiClientContext();
  const [, logOutCustomer] = useLogoutCustomerMutation();

  const logOut = useEffectEvent(async () => {
    if (!customerId) return restartAsGuest();
    const { data, error } = await logOutCustomer({ input: { customerId } });
    // Then nothing has ended yet: the next refusal tries again.
    if (checkIfOutOfReach(error)) return;
    const csrfToken = data?.logout?.__typename === 'LogoutSuccess' && data.logout.csrf;
    if (!csrfToken) return restartAsGuest();
    await removeTokens();
    onLoggedOut(csrfToken);
  });

  useEffect(() => registerApiLogOutHandler(() => logOut()), [registerApiLogOutHandler]);
}
