import { useAuthState } from './useAuthState';

export function useIsLoggedIn(): boolean {
  return useAuthState((state) => state.matches({ session: 'loggedIn' }));
}
