import { useSelector } from '@xstate/react';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useCart } from '@/domain/cart/useCart';
import { useLastValidOrder } from '@/domain/orders/validOrders';
import { useHasLoggedOut } from '@/domain/session/authState';

import type { SetStoreEventType, Store } from './LastInteractedStoreMachine';

/** The store that the customer last dealt with, if any; with an `addressId` when it is a delivery. */
export function useLastInteractedStore(): Store | undefined {
  return useSelector(useGlobalAppState().lastInteractedStoreMachineRef, (state) => state?.context.lastInteractedStore);
}

/** Makes the store of an open menu the last-used one. Until the store is known, the earlier one stays. */
export function useSetLastInteractedMenuStore(store: Store = {}): void {
  useSendStore('SET_LAST_INTERACTED_MENU_STORE', store, { pause: !store.restaurantSlug && !store.addressId });
}

/** Gives a function that forgets the store of the menu that was open last. */
export function useResetLastInteractedMenuStore(): () => void {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  return () => lastInteractedStoreMachineRef?.send({ type: 'RESET_LAST_INTERACTED_MENU_STORE' });
}

/** Sends a store to the last-interacted-store machine, and again whenever it changes. */
function useSendStore(type: SetStoreEventType, store: Store = {}, { pause = false } = {}): void {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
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

/** Follows the stores of the cart and of the last order. A log-out makes it forget the last menu's. */
export function useTrackLastInteractedStore(): void {
  useSendStore('SET_ACTIVE_CART_STORE', getOrderStore(useCart().cart));
  useSendStore('SET_LAST_PLACED_ORDER_STORE', getOrderStore(useLastValidOrder().lastValidOrder));

  const hasLoggedOut = useHasLoggedOut();
  const resetMenuStore = useEffectEvent(useResetLastInteractedMenuStore());
  useEffect(() => {
    if (hasLoggedOut) resetMenuStore();
  }, [hasLoggedOut]);
}

interface StoreOrder {
  restaurant: { id: string; name: string; slug: string };
  deliveryOrderDetail?: {
    deliveryFee: number;
    vendor: string;
    vendorRestaurantId: string;
    address?: { id: string } | null;
  } | null;
}

/** The store that a cart or an order belongs to. */
export function getOrderStore(order: StoreOrder): Store;
export function getOrderStore(order: StoreOrder | undefined): Store | undefined;
export function getOrderStore(order: StoreOrder | undefined): Store | undefined {
  if (!order) return;
  const { id: restaurantId, name: restaurantName, slug: restaurantSlug } = order.restaurant;
  const { address, deliveryFee, vendor, vendorRestaurantId } = order.deliveryOrderDetail ?? {};
  return {
    restaurantId,
    restaurantName,
    restaurantSlug,
    addressId: address?.id,
    deliveryFee,
    vendor,
    vendorRestaurantId,
  };
}
