import { useEffect } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';

import { getCartQueue } from './cartQueue';

/**
 * Guests and customers have different carts. This reads the right one after each sign-in or sign-out, and again when
 * the app comes back, since another phone or window may have changed it.
 */
export function useFetchUserCart(): void {
  const { refresh } = getCartQueue(useClient());
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in and a sign-out both lead to a different cart.
  useEffect(() => {
    if (!isLoggingIn) refresh();
  }, [isLoggedIn, isLoggingIn, refresh]);

  useAppState({ onVisible: refresh });
  // When two windows are side by side, both count as visible. So the window's focus counts, too.
  useBrowserEventListener(window, 'focus', refresh);
}
