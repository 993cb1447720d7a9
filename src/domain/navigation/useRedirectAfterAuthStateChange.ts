import { type Href, useRouter } from 'expo-router';

import { useIsFirstAuthAttempt } from '@/domain/session/authState';

import { checkIfInternalUrl } from './addresses';
import { useNavigationReset } from './navigationReset';

/** The time that the home screen needs to replace the open screens. */
const RESET_MS = 500;

/** The sign-in screen and the router both redirect after a sign-in. The second call only confirms the target. */
let redirection: ReturnType<typeof setTimeout> | undefined;

/** Gives a function that leads to a path of the app, right above the home screen. */
export function useRedirectAfterAuthStateChange(replace = false): (path?: string) => void {
  const router = useRouter();
  const resetNavigation = useNavigationReset();
  const isFirstAuthAttempt = useIsFirstAuthAttempt();

  return (path) => {
    const target = getInAppPath(path) as Href;
    if (isFirstAuthAttempt) {
      if (replace) router.replace(target);
      else router.navigate(target);
      return;
    }

    if (redirection === undefined) resetNavigation({ index: 0, routes: [{ name: '(tabs)' }] });
    clearTimeout(redirection);
    // The timer isn't cleared when the calling screen closes, since the redirect has to outlive that screen.
    redirection = setTimeout(() => {
      redirection = undefined;
      router.navigate(target);
    }, RESET_MS);
  };
}

/** Gives a function that opens a screen. During a redirect it waits, as that would close the screen again. */
export function useNavigateAfterRedirect(): (href: Href) => void {
  const router = useRouter();
  return function open(href) {
    if (redirection === undefined) router.navigate(href);
    else setTimeout(open, RESET_MS, href);
  };
}

/** The path if it leads somewhere in the app, else home. */
export function getInAppPath(path: string | undefined): string {
  return path && checkIfInternalUrl(path) ? path : '/';
}
