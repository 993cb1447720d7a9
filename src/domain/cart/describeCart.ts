import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import { getOrderType } from '@/order-api/order-status/orderStatus';

import { getCartLedgerTotal, getCartLineItemsCount } from './cartRules';

/** What follows from a cart; without one, from an empty bag for pickup. */
export function describeCart(cart: CartDataFragment | undefined) {
  const cartOrderType = getOrderType(cart);
  const lineItemsCount = getCartLineItemsCount(cart?.lineItems);
  const isCartEmpty = lineItemsCount === 0;
  const isCartDelivery = cartOrderType === 'delivery';

  const delivery = cart?.deliveryOrderDetail;
  const address = delivery?.address ?? null;
  const minSubtotal = cart?.restaurant.deliveryMinSubtotal ?? 0;

  return {
    orderId: cart?.id,
    isCartEmpty,
    isCartValid: !isCartEmpty && (!isCartDelivery || Boolean(address?.id)),
    cartOrderType,
    isCartPickup: cartOrderType === 'pickup',
    isCartOutpost: cartOrderType === 'outpost',
    isCartDelivery,
    lineItemsCount,
    total: getCartLedgerTotal(cart?.ledger),
    deliveryDetails: {
      address,
      minSubtotal,
      hasNotMetDeliveryMinimum: isCartDelivery && (cart?.ledger.subtotal ?? 0) < minSubtotal,
      vendor: delivery?.vendor,
      vendorRestaurantId: delivery?.vendorRestaurantId,
      deliveryFee: delivery?.deliveryFee,
    },
  };
}

interface Menu {
  restaurantSlug: string;
  isDelivery: boolean;
}

/** Whether a full bag belongs to another restaurant than a menu, or reaches the guest in another way. */
export function checkIfElsewhere(cart: CartDataFragment | null, menu: Menu): boolean {
  if (!cart || describeCart(cart).isCartEmpty) return false;
  return cart.restaurant.slug !== menu.restaurantSlug || checkIfDelivered(cart) !== menu.isDelivery;
}

/** A delivery whose address was deleted belongs to its restaurant. */
export function checkIfDelivered(cart: CartDataFragment): boolean {
  const { isCartDelivery, deliveryDetails } = describeCart(cart);
  return isCartDelivery && deliveryDetails.address !== null;
}
