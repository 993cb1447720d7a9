/*
 * Reads the cart before anything opens, because its content decides the way. An empty cart leads
 * to a screen where the guest confirms the dish's own restaurant, while a filled one sends the
 * dish straight on to be copied at the cart's restaurant. Both ways share one set of details,
 * which holds the cart just read.
 */
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { describeCart } from '@/domain/cart/describeCart';

import type { LineItemContents } from '../ReorderDetails';
import { useConfirmLocation } from '../steps/openStep';
import { useConflictReview } from '../steps/useConflictReview';
import { useReadCart } from './cartAndMenu';

interface PastLineItem extends LineItemContents {
  id: string;
  product: { restaurant?: { id: string; slug?: string | null; name?: string | null } | null };
}

/**
 * Gives a function that starts a reorder of one dish: at the cart's place, or else where the dish came from. It also
 * tells while it finds out which.
 */
export function useReorderLineItem({ id: lineItemId, product, ...lineItem }: PastLineItem) {
  const { readCart, isReadingCart: isStartingReorder } = useReadCart();
  const confirmLocation = useConfirmLocation();
  const reviewConflicts = useConflictReview();

  const reorder = async (): Promise<void> => {
    const known = await readCart();
    // Without a result from the read, neither way can be chosen, so nothing starts. A result whose
    // cart is null goes on.
    if (!known) return;
    const cart = known.cart ?? undefined;
    const { isCartEmpty, cartOrderType } = describeCart(cart);
    const restaurant = isCartEmpty ? product.restaurant : cart?.restaurant;
    const details = {
      lineItemId,
      lineItem,
      restaurantId: restaurant?.id,
      restaurantSlug: restaurant?.slug,
      restaurantName: restaurant?.name,
      knownCart: cart,
      userInitiated: true,
    };
    if (isCartEmpty) {
      confirmLocation({ ...details, orderType: 'pickup' });
      return;
    }
    // The cart's order type and address go along, since the conflict review decides by them
    // whether to look for a delivery in flight.
    await reviewConflicts({
      ...details,
      orderType: cartOrderType,
      deliveryAddressName: cart?.deliveryOrderDetail?.address?.name,
      deliveryOrderDetail: getDeliveryInput(cart?.deliveryOrderDetail),
    });
  };
  return { reorder, isStartingReorder };
}
