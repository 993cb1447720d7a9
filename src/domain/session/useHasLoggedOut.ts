import { useAuthState } from './useAuthState';

/** Whether a log-out was the last thing that happened to the session; never true for a guest's start. */
export function useHasLoggedOut(): boolean {
  return useAuthState((state) => state.context.news === 'logged-out');
}
