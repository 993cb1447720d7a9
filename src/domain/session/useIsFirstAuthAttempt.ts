import { useAuthState } from './useAuthState';

/** Whether the app is still starting: nobody knows yet if a guest or a customer holds the phone. */
export function useIsFirstAuthAttempt(): boolean {
  return useAuthState((state) => state.context.isFirstAuthAttempt);
}
