import { useLocalSearchParams } from 'expo-router';
import { useEffectEvent, useLayoutEffect } from 'react';

import { useSendLoginToAuthMachine } from '@/domain/session/authState';

/** Tells the app who has the phone, once the order API knows it, and where that person was going. */
export function useLogInWhenReady(isReady: boolean): void {
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  const logIn = useEffectEvent(useSendLoginToAuthMachine());

  // Before the screen is drawn: it would show the failure of a log-in that has not begun.
  useLayoutEffect(() => {
    if (isReady) logIn({ postLoginRedirectHref: redirect || '/' });
  }, [isReady, redirect]);
}
