import { useSelector } from '@xstate/react';
import type { SnapshotFrom } from 'xstate';

import { logger } from '@/common/logger/logger';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

import type { authMachine } from './authMachine';
import { useEssentialMachines } from './EssentialMachinesProvider';

export const authLogger = logger.extend('AUTH');

/** Reads the auth machine. The caller renders again only when the value changes. */
function useAuthState<Value>(read: (state: SnapshotFrom<typeof authMachine>) => Value): Value {
  return useSelector(useEssentialMachines().authMachineRef, read);
}

export function useIsLoggedIn(): boolean {
  return useAuthState((state) => state.matches({ session: 'loggedIn' }));
}

/** Whether the app is still finding out who is signed in, at the start or during a sign-in. */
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

/** Whether the app is still starting, and doesn't know yet if a customer is signed in. */
export function useIsFirstAuthAttempt(): boolean {
  return useAuthState((state) => state.context.isFirstAuthAttempt);
}

/** Whether the last sign-in ended without a customer. */
export function useHasFailedToFetchCustomerData(): boolean {
  return useAuthState((state) => state.context.news === 'customer-unavailable');
}

/** The address to open after the sign-in. Until then it is undefined, as the screen may have to show a failure. */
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
