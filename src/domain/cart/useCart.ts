import { useCartQuery } from '@/order-api/documents/Cart.generated';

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
