import { useCartQuery } from '@/order-api/documents/Cart.generated';

import { getCartLineItemsCount } from './cartRules';
import { describeCart } from './describeCart';
import { useCartMachine } from './useCartMachine';

/** The guest's open order, as every screen but the bag itself reads it. */
export function useCart() {
  const [{ data, fetching, stale }, refetch] = useCartQuery({ requestPolicy: 'cache-first' });
  const { shouldDisableCartControls, pendingCartMutations, cartViewCounts, executeCartMutation, registerCartView } =
    useCartMachine();
  const cart = data?.cart ?? undefined;
  // Before the first answer, the cache gives null for a cart that it doesn't know.
  const isFetching = fetching || (stale && !cart);

  return {
    cart,
    ...describeCart(cart),
    /** This is also true while the cart is being changed, because callers wait for it after a change. */
    isFetchingCart: isFetching || shouldDisableCartControls,
    fetchCart: () => refetch({ requestPolicy: 'cache-and-network' }),
    pendingCartMutations,
    executeCartMutation,
    registerCartView,
    cartViewCount: cartViewCounts[cart?.id ?? ''] ?? 0,
  };
}

/** The address to which the cart belongs, or else its restaurant. An empty cart has neither. */
export function useBagIds(): { bagRestaurantSlug?: string; bagAddressId?: string } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-only' });
  const cart = data?.cart;
  if (!cart?.lineItems.length) return {};
  const bagAddressId = cart.deliveryOrderDetail?.address?.id;
  return bagAddressId ? { bagAddressId } : { bagRestaurantSlug: cart.restaurant.slug };
}

/** The number on the buttons that lead to the bag. It changes only with the cart, not when controls are locked. */
export function useBagCount(): { bagCount: number } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-first' });
  return { bagCount: getCartLineItemsCount(data?.cart?.lineItems) };
}
