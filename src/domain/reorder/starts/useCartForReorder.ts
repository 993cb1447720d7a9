import { checkIfDelivered, describeCart } from '@/domain/cart/describeCart';
import { useCartQuery } from '@/order-api/documents/Cart.generated';

/** The bag, as far as it matters for a move. One kept from the last time may be elsewhere by now: it doesn't count. */
export function useCartForReorder() {
  const [{ data, stale }] = useCartQuery({ requestPolicy: 'cache-first' });
  const cart = data?.cart;
  if (!cart || stale) return undefined;
  const { cartOrderType, isCartDelivery, isCartEmpty: isEmpty } = describeCart(cart);
  const orderType = isCartDelivery && !checkIfDelivered(cart) ? 'pickup' : cartOrderType;
  return { id: cart.id, restaurantId: cart.restaurant.id, orderType, isEmpty };
}

export type CartForReorder = NonNullable<ReturnType<typeof useCartForReorder>>;
