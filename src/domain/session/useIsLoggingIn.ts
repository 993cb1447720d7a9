import { useAuthState } from './useAuthState';

/** Whether it is still open who holds the phone: at the start, and while a customer signs in. */
export function useIsLoggingIn(): boolean {
  return useAuthState((state) => !state.matches('session'));
}
