import { useCart } from '@/domain/cart/useCart';

/** The bag, as far as it matters for a move. */
export function useCartForReorder() {
  const { cart, cartOrderType, isCartEmpty: isEmpty } = useCart();
  if (!cart) return undefined;
  // A delivery whose address was deleted belongs to its restaurant.
  const isStranded = cartOrderType === 'delivery' && !cart.deliveryOrderDetail?.address;
  const orderType = isStranded ? 'pickup' : cartOrderType;
  return { id: cart.id, restaurantId: cart.restaurant.id, orderType, isEmpty };
}

export type CartForReorder = NonNullable<ReturnType<typeof useCartForReorder>>;
