import { useIsFocused, useRoute } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useTelemetry } from '@/domain/telemetry/telemetry';

import { useIsCopying } from '../copying/copiesUnderWay';
import { reorderLogger } from '../reorderLogger';
import { useCancelReorder } from '../steps/endReorder';
import { useConfirmLocation } from '../steps/openStep';
import { useReorderState } from '../useReorderState';
import {
  type CartForReorder,
  type DeliveryForReorder,
  type RestaurantForReorder,
  useCartForReorder,
  useDeliveryDetailsForReorder,
  useRestaurantForReorder,
} from './bagAndMenu';

/**
 * For a menu: a guest who opens it with a full bag from elsewhere is asked whether the bag shall come along.
 * `restaurant` is an id or a slug; a menu for delivery has an `addressId`.
 */
export function useReorderIfRequired(restaurant: string | undefined, addressId?: string): void {
  const { track } = useTelemetry();
  const activeCart = useCartForReorder();
  const activeRestaurant = useRestaurantForReorder(restaurant, addressId);
  const delivery = useDeliveryDetailsForReorder(addressId);
  const confirmLocation = useConfirmLocation();
  const cancelReorder = useCancelReorder();

  // Each visit comes with params of its own; on the way back they are those of the last one.
  const { params: visit } = useRoute();
  const askedVisit = useRef<typeof visit>(undefined);

  const isCopying = useIsCopying();
  const checkBag = useEffectEvent(() => {
    if (!activeCart || !activeRestaurant || !checkIfShouldStartReorder({ activeCart, activeRestaurant })) return;
    if (askedVisit.current === visit) {
      // Whoever went back from the question without an answer would only be asked again.
      cancelReorder({ dismissToBagMenu: true });
      return;
    }
    // The bag is on its way to where the guest wanted it.
    if (isCopying) return;
    reorderLogger.info('Start Reorder from Menu', activeCart, activeRestaurant);
    track('reorder.start.from_menu', {
      bagRestaurantId: activeCart.restaurantId,
      bagOrderType: activeCart.orderType,
      menuRestaurantId: activeRestaurant.id,
      menuOrderType: activeRestaurant.isDelivery ? 'delivery' : 'pickup-or-outpost',
    });
    const channelDetails = activeRestaurant.isDelivery
      ? getDeliveryReorderDetails(activeRestaurant, delivery)
      : getPickupOutpostReorderDetails(activeRestaurant);
    if (!channelDetails) return;
    askedVisit.current = visit;
    const details = { ...getBaseReorderDetails({ activeCart, activeRestaurant }), ...channelDetails };
    confirmLocation(details, { referrer: 'menu' });
  });

  const isFocused = useIsFocused();
  const isReordering = useReorderState().currentStep !== 'idle';
  const known = JSON.stringify([activeCart, activeRestaurant, delivery]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is known counts, not how often it is drawn.
  useEffect(() => {
    if (isFocused && !isReordering) checkBag();
  }, [isFocused, isReordering, isCopying, known]);
}

interface Stores {
  activeCart?: CartForReorder;
  /** That of the open menu. */
  activeRestaurant?: RestaurantForReorder;
}

/** Whether a full bag belongs to another restaurant than the open menu, or reaches the guest in another way. */
export function checkIfShouldStartReorder({ activeCart, activeRestaurant }: Stores): boolean {
  if (!activeRestaurant || !activeCart || activeCart.isEmpty) return false;
  const isDelivery = activeCart.orderType === 'delivery';
  return activeCart.restaurantId !== activeRestaurant.id || isDelivery !== activeRestaurant.isDelivery;
}

/** What every move of a bag to a menu's restaurant begins with: the order API copies the bag's own order there. */
export function getBaseReorderDetails({ activeCart, activeRestaurant }: Required<Stores>) {
  const { id, slug, name } = activeRestaurant;
  return { orderId: activeCart.id, restaurantId: id, restaurantSlug: slug, restaurantName: name };
}

/** Nothing, as long as it isn't known who delivers. */
export function getDeliveryReorderDetails(restaurant?: RestaurantForReorder, delivery?: DeliveryForReorder) {
  if (!restaurant || !delivery) return undefined;
  const { addressName, ...deliveryOrderDetail } = delivery;
  return {
    orderType: 'delivery',
    deliveryAddressName: addressName,
    deliveryOrderDetail: { ...deliveryOrderDetail, deliveryFee: restaurant.deliveryFee ?? 0, tip: 0 },
  };
}

export function getPickupOutpostReorderDetails(restaurant?: RestaurantForReorder) {
  return restaurant && { orderType: restaurant.isOutpost ? 'outpost' : 'pickup' };
}
