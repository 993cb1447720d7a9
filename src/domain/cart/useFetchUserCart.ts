import { useEffect, useEffectEvent } from 'react';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';

import { useCart } from './useCart';

/** A guest and a customer have different carts: fetches the right one whenever it is settled who holds the phone. */
export function useFetchUserCart(): void {
  const isLoggedIn = useIsLoggedIn();
  const isLoggingIn = useIsLoggingIn();
  const fetchCart = useEffectEvent(useCart().fetchCart);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in and a sign-out each change whose cart it is.
  useEffect(() => {
    if (!isLoggingIn) fetchCart();
  }, [isLoggedIn, isLoggingIn]);
}
