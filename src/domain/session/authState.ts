import { useSelector } from '@xstate/react';
import type { SnapshotFrom } from 'xstate';

import { logger } from '@/common/logger/logger';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

import type { authMachine } from './authMachine';
import { useEssentialMachines } from './EssentialMachinesProvider';

export const authLogger = logger.extend('AUTH');

/** Reads the auth machine; the caller is drawn again only when what it reads changes. */
function useAuthState<Value>(read: (state: SnapshotFrom<typeof authMachine>) => Value): Value {
  return useSelector(useEssentialMachines().authMachineRef, read);
}

export function useIsLoggedIn(): boolean {
  return useAuthState((state) => state.matches({ session: 'loggedIn' }));
}

/** Whether it is still open who holds the phone: at the start, and while a customer signs in. */
export function useIsLoggingIn(): boolean {
  return useAuthState((state) => !state.matches('session'));
}

/** Whether a sign-in was the last thing that happened to the session. */
export function useHasLoggedIn(): boolean {
  return useAuthState((state) => state.context.news === 'logged-in');
}

/** Whether a log-out was the last thing that happened to the session; never true for a guest's start. */
export function useHasLoggedOut(): boolean {
  return useAuthState((state) => state.context.news === 'logged-out');
}

/** Whether the app is still starting: nobody knows yet if a guest or a customer holds the phone. */
export function useIsFirstAuthAttempt(): boolean {
  return useAuthState((state) => state.context.isFirstAuthAttempt);
}

/** Whether the last sign-in ended without a customer. */
export function useHasFailedToFetchCustomerData(): boolean {
  return useAuthState((state) => state.context.news === 'customer-unavailable');
}

/** Where to go now that the customer is signed in; nothing before, or the sign-in screen could not show a failure. */
export function usePostLoginRedirectHref(): string | undefined {
  return useAuthState((state) =>
    state.matches({ session: 'loggedIn' }) ? state.context.postLoginRedirectHref : undefined,
  );
}

export function useSendClearPostLoginRedirectHref(): () => void {
  const { authMachineRef } = useEssentialMachines();
  return () => authMachineRef.send({ type: 'CLEAR_POST_LOGIN_REDIRECT_HREF' });
}

interface Login {
  csrf?: string;
  postLoginRedirectHref?: string;
}

export function useSendLoginToAuthMachine(): (login?: Login) => void {
  const { authMachineRef } = useEssentialMachines();
  return ({ csrf, postLoginRedirectHref } = {}) => {
    authLogger.debug('sending LOGIN event to AuthMachine');
    authMachineRef.send({ type: 'LOGIN', csrfToken: csrf, postLoginRedirectHref });
  };
}

export function useSendLogoutToAuthMachine(): (csrfToken?: string) => void {
  const { authMachineRef } = useEssentialMachines();
  return (csrfToken) => {
    authLogger.debug('sending LOGOUT event to AuthMachine');
    authMachineRef.send({ type: 'LOGOUT', csrfToken });
  };
}

/** The customer as fetched at the sign-in. Screens want `useCustomer`, which follows later changes. */
export function useCustomerData(): CustomerDataFragment | undefined {
  return useAuthState((state) => state.context.currentCustomer);
}
