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
  // Before the first answer the cache gives none for the cart that it doesn't know.
  const isFetching = fetching || (stale && !cart);

  return {
    cart,
    ...describeCart(cart),
    /** Also while the cart is being changed: whoever changes it waits for this to be false. */
    isFetchingCart: isFetching || shouldDisableCartControls,
    fetchCart: () => refetch({ requestPolicy: 'cache-and-network' }),
    pendingCartMutations,
    executeCartMutation,
    registerCartView,
    cartViewCount: cartViewCounts[cart?.id ?? ''] ?? 0,
  };
}

/** Where the bag belongs: to an address, or else to a restaurant. An empty one belongs nowhere. */
export function useBagIds(): { bagRestaurantSlug?: string; bagAddressId?: string } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-only' });
  const cart = data?.cart;
  if (!cart?.lineItems.length) return {};
  const bagAddressId = cart.deliveryOrderDetail?.address?.id;
  return bagAddressId ? { bagAddressId } : { bagRestaurantSlug: cart.restaurant.slug };
}

/** What the bars and buttons that lead to the bag show. It follows the bag alone, not what is being done to it. */
export function useBagCount(): { bagCount: number } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-first' });
  return { bagCount: getCartLineItemsCount(data?.cart?.lineItems) };
}
