import { useCart } from '@/domain/cart/useCart';

/** The bag, as far as it matters for a move. */
export function useCartForReorder() {
  const { cart, cartOrderType: orderType, isCartEmpty: isEmpty } = useCart();
  return cart && { id: cart.id, restaurantId: cart.restaurant.id, orderType, isEmpty };
}

export type CartForReorder = NonNullable<ReturnType<typeof useCartForReorder>>;
