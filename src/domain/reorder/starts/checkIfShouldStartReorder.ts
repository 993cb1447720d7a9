import type { CartForReorder } from './useCartForReorder';
import type { RestaurantForReorder } from './useRestaurantForReorder';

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
