import { useAuthState } from './useAuthState';

/** Whether a sign-in was the last thing that happened to the session. */
export function useHasLoggedIn(): boolean {
  return useAuthState((state) => state.context.news === 'logged-in');
}
