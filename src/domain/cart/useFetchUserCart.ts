import { useEffect } from 'react';
import { useClient } from 'urql';

import { useAppState } from '@/device/useAppState';
import { useBrowserEventListener } from '@/device/useBrowserEventListener';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';

import { getBagQueue } from './bagQueue';

/**
 * A guest and a customer have different carts: fetches the right one whenever it is settled who holds the phone, and
 * again when the app comes back, since another phone or window may have changed it.
 */
export function useFetchUserCart(): void {
  const { refresh } = getBagQueue(useClient());
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in and a sign-out each change whose cart it is.
  useEffect(() => {
    if (!isLoggingIn) refresh();
  }, [isLoggedIn, isLoggingIn, refresh]);

  useAppState({ onVisible: refresh });
  // Of two windows side by side, both are in front all the time.
  useBrowserEventListener(window, 'focus', refresh);
}
