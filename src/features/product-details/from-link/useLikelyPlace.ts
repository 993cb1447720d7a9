import { useLastValidOrder } from '@/domain/orders/validOrders';
import { useCartQuery } from '@/order-api/documents/Cart.generated';

interface PlacedOrder {
  orderType: string;
  restaurant: { id: string };
  deliveryOrderDetail?: { address?: { id: string } | null } | null;
}

/** Where the guest gets a linked dish: at a restaurant, or at an address that it delivers to. */
interface Place {
  restaurantId: string;
  addressId?: string;
}

function getPlace({ orderType, restaurant, deliveryOrderDetail }: PlacedOrder): Place {
  const isDelivery = orderType.toLowerCase() === 'delivery';
  return { restaurantId: restaurant.id, addressId: isDelivery ? deliveryOrderDetail?.address?.id : undefined };
}

/** The cart's place or, while the cart is empty, that of the last order. */
export function useLikelyPlace() {
  const [{ data, fetching }, fetchCart] = useCartQuery({ requestPolicy: 'cache-first' });
  const { lastValidOrder, isFetchingOrders, hasFailedToFetchOrders, fetchLastValidOrder } = useLastValidOrder();
  const { cart } = data ?? {};
  const isBagEmpty = !cart?.lineItems.length;
  const order = isBagEmpty ? data && lastValidOrder : cart;
  const isPending = !order && (fetching || isFetchingOrders);

  return {
    place: order && getPlace(order),
    isBagEmpty,
    isPending,
    /** A request has failed, so the app can't tell whether there is such a place. */
    hasFailed: !order && !isPending && (!data || hasFailedToFetchOrders),
    retry() {
      fetchCart({ requestPolicy: 'network-only' });
      fetchLastValidOrder();
    },
  };
}
