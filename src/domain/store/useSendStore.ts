/*
 * Passes a store's fields to the shared machine as an event of the given type, unless paused. An
 * undefined store is sent too, with every field undefined.
 */
import { useLayoutEffect } from 'react';

import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';

import type { SetStoreEventType, Store } from './LastInteractedStoreMachine';

/** Tells the last-interacted-store machine of a store, and again whenever the store changes. */
export function useSendStore(type: SetStoreEventType, store: Store = {}, { pause = false } = {}): void {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  // The effect depends on single values because callers may build a new store object on each
  // render, as `getOrderStore` does; depending on the object would send the event after every
  // render.
  const { restaurantId, restaurantName, restaurantSlug, addressId, deliveryFee, vendor, vendorRestaurantId } = store;

  useLayoutEffect(() => {
    if (pause) return;
    lastInteractedStoreMachineRef?.send({
      type,
      store: { restaurantId, restaurantName, restaurantSlug, addressId, deliveryFee, vendor, vendorRestaurantId },
    });
  }, [
    lastInteractedStoreMachineRef,
    type,
    pause,
    restaurantId,
    restaurantName,
    restaurantSlug,
    addressId,
    deliveryFee,
    vendor,
    vendorRestaurantId,
  ]);
}
