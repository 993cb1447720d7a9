/*
 * Flattens the nested restaurant and delivery details of a cart or an order into one `Store`, with
 * undefined for whatever the order lacks.
 */
import type { Store } from './LastInteractedStoreMachine';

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
export function getOrderStore(order: StoreOrder | undefined): Store | undefined {
  if (!order) return;
  const { id: restaurantId, name: restaurantName, slug: restaurantSlug } = order.restaurant;
  // Null or missing delivery details become an empty object, so these four fields are undefined
  // instead of the destructuring throwing.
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
