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

/** For a menu: the customer deals with its store now. Until that is known, the one before stays. */
export function useSetLastInteractedMenuStore(store: Store = {}): void {
  useSendStore('SET_LAST_INTERACTED_MENU_STORE', store, { pause: !store.restaurantSlug && !store.addressId });
}

/** Gives a function that forgets whose menu was open last. */
export function useResetLastInteractedMenuStore(): () => void {
  const { lastInteractedStoreMachineRef } = useGlobalAppState();
  return () => lastInteractedStoreMachineRef?.send({ type: 'RESET_LAST_INTERACTED_MENU_STORE' });
}

/** Tells the last-interacted-store machine of a store, and again whenever the store changes. */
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

/** Follows the bag from store to store and knows the last order's, and forgets the menus that a customer looked at when they sign out. */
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
