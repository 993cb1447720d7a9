import { useIsFocused, useNavigation, useRoute } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import type { Cart } from '@/domain/cart/cartChecks';
import { useHeldBackNotice } from '@/domain/cart/useChangeCart';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

import { useIsCopying } from '../copying/copiesUnderWay';
import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useCancelReorder } from '../steps/endReorder';
import { useConfirmLocation } from '../steps/openStep';
import { useReorderState } from '../useReorderState';
import {
  type CartForReorder,
  type DeliveryForReorder,
  type RestaurantForReorder,
  summarizeCart,
  useCartForReorder,
  useDeliveryDetailsForReorder,
  useRestaurantForReorder,
} from './cartAndMenu';

/**
 * The visits of menus that ask no more: they have asked, or have closed. Back can open a closed menu again, long after the
 * guest has left it.
 */
const settledVisits = new WeakSet<object>();

/**
 * For a menu: a guest who opens it with a full cart from elsewhere is asked whether the cart shall come along.
 * `restaurant` is an id or a slug; a menu for delivery has an `addressId`.
 */
export function useReorderIfRequired(restaurant: string | undefined, addressId?: string): void {
  const activeCart = useCartForReorder();
  const { activeRestaurant, delivery, askToMove } = useMoveToMenu(restaurant, addressId);
  const cancelReorder = useCancelReorder();

  // Each visit has its own `params` object. When the guest comes back to the screen, it is the same object as before.
  const { params: visit } = useRoute();
  const navigation = useNavigation();
  const noteClosedVisit = useEffectEvent(() => {
    // A menu in front hasn't closed. It is only loading again.
    if (visit && !navigation.isFocused()) settledVisits.add(visit);
  });
  useEffect(() => () => noteClosedVisit(), []);

  const isCopying = useIsCopying();
  const checkCart = useEffectEvent(() => {
    if (!activeCart || !activeRestaurant || !checkIfShouldStartReorder({ activeCart, activeRestaurant })) return;
    if (visit && settledVisits.has(visit)) {
      // The guest went back, from the question without an answer, or to a menu that they had left. They don't want the
      // cart to move here, so its own menu opens.
      cancelReorder({ dismissToBagMenu: true });
      return;
    }
    // The dishes are already being copied to the place that the guest has chosen.
    if (isCopying) return;
    if (askToMove(activeCart, { referrer: 'menu' }) && visit) settledVisits.add(visit);
  });

  const isFocused = useIsFocused();
  const isReordering = useReorderState().currentStep !== 'idle';
  const known = JSON.stringify([activeCart, activeRestaurant, delivery]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only new data is a reason to check again, not each render.
  useEffect(() => {
    if (isFocused && !isReordering) checkCart();
  }, [isFocused, isReordering, isCopying, known]);
}

/**
 * For an open dish: gives a function for "Add to bag" that was held back, because the cart is elsewhere. It asks whether
 * the cart shall come along. The dish stays open below the question, and is added once the cart is here.
 */
export function useReorderForDish(restaurant: string, addressId?: string) {
  const checkIfStillHere = useCheckIfStillHere();
  const showHeldBackNotice = useHeldBackNotice();
  const { activeRestaurant, askToMove } = useMoveToMenu(restaurant, addressId);

  return (cart: Cart, addDish: () => void): void => {
    const onMoved = (movedCart: CartDataFragment) => {
      // In the search, the guest may have chosen a third place.
      const isElsewhere = checkIfShouldStartReorder({ activeCart: summarizeCart(movedCart), activeRestaurant });
      if (isElsewhere) showHeldBackNotice(movedCart);
      else addDish();
    };
    const isAsked = cart && checkIfStillHere() && askToMove(summarizeCart(cart), { onMoved });
    if (!isAsked) showHeldBackNotice(cart);
  };
}

/**
 * Gives the place of an open menu or dish, and a function that asks whether the cart shall move there. It does nothing
 * and gives false while the place isn't known.
 */
function useMoveToMenu(restaurant: string | undefined, addressId: string | undefined) {
  const { track } = useTelemetry();
  const activeRestaurant = useRestaurantForReorder(restaurant, addressId);
  const delivery = useDeliveryDetailsForReorder(addressId);
  const confirmLocation = useConfirmLocation();

  function askToMove(
    activeCart: CartForReorder,
    { referrer, onMoved }: { referrer?: string } & Pick<ReorderDetails, 'onMoved'>,
  ): boolean {
    if (!activeRestaurant) return false;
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
    if (!channelDetails) return false;
    const details = { ...getBaseReorderDetails({ activeCart, activeRestaurant }), ...channelDetails, onMoved };
    confirmLocation(details, { referrer });
    return true;
  }

  return { activeRestaurant, delivery, askToMove };
}

interface Stores {
  activeCart?: CartForReorder;
  /** The restaurant of the open menu. */
  activeRestaurant?: RestaurantForReorder;
}

/** Whether a filled cart belongs to another restaurant than the open menu, or differs from it in delivery or pickup. */
export function checkIfShouldStartReorder({ activeCart, activeRestaurant }: Stores): boolean {
  if (!activeRestaurant || !activeCart || activeCart.isEmpty) return false;
  const isDelivery = activeCart.orderType === 'delivery';
  return activeCart.restaurantId !== activeRestaurant.id || isDelivery !== activeRestaurant.isDelivery;
}

/** Gives the details that each move of a cart to a menu's restaurant needs. The order API copies the cart itself. */
export function getBaseReorderDetails({ activeCart, activeRestaurant }: Required<Stores>) {
  const { id, slug, name } = activeRestaurant;
  return { orderId: activeCart.id, restaurantId: id, restaurantSlug: slug, restaurantName: name };
}

/** Gives undefined until the courier is known. */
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
