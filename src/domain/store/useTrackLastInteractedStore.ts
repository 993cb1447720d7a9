import { useEffect, useEffectEvent } from 'react';

import { useCart } from '@/domain/cart/useCart';
import { useHasLoggedOut } from '@/domain/session/useHasLoggedOut';

import { getOrderStore } from './getOrderStore';
import { useResetLastInteractedMenuStore } from './useResetLastInteractedMenuStore';
import { useSendStore } from './useSendStore';

/** Follows the bag from store to store, and forgets the menus that a customer looked at when they sign out. */
export function useTrackLastInteractedStore(): void {
  useSendStore('SET_ACTIVE_CART_STORE', getOrderStore(useCart().cart));

  const hasLoggedOut = useHasLoggedOut();
  const resetMenuStore = useEffectEvent(useResetLastInteractedMenuStore());
  useEffect(() => {
    if (hasLoggedOut) resetMenuStore();
  }, [hasLoggedOut]);
}
