import type { ReorderDetails } from '../ReorderDetails';
import type { CartForReorder } from './useCartForReorder';
import type { DeliveryForReorder } from './useDeliveryDetailsForReorder';
import type { RestaurantForReorder } from './useRestaurantForReorder';

/** The move of a bag to the store of a menu: the order API copies the bag's own order there. */
export function getMoveDetails(
  bag: CartForReorder,
  { id, slug, name, isOutpost, isDelivery, deliveryFee }: RestaurantForReorder,
  delivery?: DeliveryForReorder,
): ReorderDetails | undefined {
  const base = { orderId: bag.id, restaurantId: id, restaurantSlug: slug, restaurantName: name };
  if (!isDelivery) return { ...base, orderType: isOutpost ? 'outpost' : 'pickup' };
  if (!delivery) return undefined;
  const { addressName, ...deliveryOrderDetail } = delivery;
  return {
    ...base,
    orderType: 'delivery',
    deliveryAddressName: addressName,
    deliveryOrderDetail: { ...deliveryOrderDetail, deliveryFee: deliveryFee ?? 0, tip: 0 },
  };
}
