import { useAuthState } from './useAuthState';

/** Where to go now that the customer is signed in; nothing before, or the sign-in screen could not show a failure. */
export function usePostLoginRedirectHref(): string | undefined {
  return useAuthState((state) =>
    state.matches({ session: 'loggedIn' }) ? state.context.postLoginRedirectHref : undefined,
  );
}
