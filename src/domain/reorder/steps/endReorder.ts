import { useLocalSearchParams } from 'expo-router';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useBagIds } from '@/domain/cart/useCart';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';

import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderNavigation } from './useReorderNavigation';

interface CancelOptions {
  dismissToHome?: boolean;
  /** Opens the menu of the current cart. */
  dismissToBagMenu?: boolean;
  /** Opens the menu for which the reorder was started. */
  dismissToSelectedMenu?: boolean;
}

/** Gives a function that cancels the reorder. */
export function useCancelReorder() {
  const { reorderMachineRef } = useGlobalAppState();
  const { referrer } = useLocalSearchParams<{ referrer?: string }>();
  const { restaurantSlug, deliveryOrderDetail, onMoved } = useReorderState();
  const { bagRestaurantSlug, bagAddressId } = useBagIds();
  const navigation = useReorderNavigation();

  return ({ dismissToHome, dismissToBagMenu, dismissToSelectedMenu }: CancelOptions = {}): void => {
    reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
    if (dismissToHome) {
      reorderLogger.info('Cancel Reorder to Home');
      navigation.dismissReorderHome();
    } else if (onMoved) {
      reorderLogger.info('Cancel Reorder to Dish');
      navigation.dismissReorder();
    } else if (dismissToBagMenu) {
      reorderLogger.info('Cancel Reorder to Bag Menu');
      navigation.dismissReorderNewMenu(bagRestaurantSlug, bagAddressId);
    } else if (dismissToSelectedMenu) {
      reorderLogger.info('Cancel Reorder to Selected Menu');
      navigation.dismissReorderNewMenu(restaurantSlug, deliveryOrderDetail?.addressId);
    } else if (referrer === 'menu') {
      // The menu below would ask again whether the cart shall move there. So the cart's own menu opens.
      reorderLogger.info('Cancel Reorder to Menu');
      navigation.dismissReorderToMenu(bagRestaurantSlug, bagAddressId);
    } else {
      reorderLogger.info('Cancel Reorder without extra navigation');
      navigation.dismissReorder();
    }
  };
}

/**
 * Gives a function that ends the reorder in the bag, above the menu that the cart belongs to. When a dish has asked, it
 * ends there.
 */
export function useFinishReorder() {
  const { reorderMachineRef } = useGlobalAppState();
  const { finishReorder, dismissReorder } = useReorderNavigation();

  return (cart: CartDataFragment | undefined): void => {
    const reorder = reorderMachineRef?.getSnapshot().context;
    reorderLogger.info('Finish Reorder', reorder);
    if (cart && reorder?.onMoved) {
      dismissReorder();
      reorder.onMoved(cart);
    } else {
      finishReorder(cart?.restaurant.slug, cart?.deliveryOrderDetail?.address?.id);
    }
    reorderMachineRef?.send({ type: 'FINISH_REORDER' });
  };
}
