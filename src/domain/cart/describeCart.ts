import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import { getOrderType } from '@/order-api/order-status/orderStatus';

import { getCartLedgerTotal, getCartLineItemsCount } from './cartRules';

/** Derives the cart's common values. Without a cart, they are those of an empty cart for pickup. */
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

/** Whether a filled cart belongs to another restaurant than the menu, or differs from it in delivery or pickup. */
export function checkIfElsewhere(cart: CartDataFragment | null, menu: Menu): boolean {
  if (!cart || describeCart(cart).isCartEmpty) return false;
  return cart.restaurant.slug !== menu.restaurantSlug || checkIfDelivered(cart) !== menu.isDelivery;
}

/** Whether the cart is delivered. When the delivery's address was deleted, the cart counts as the restaurant's. */
export function checkIfDelivered(cart: CartDataFragment): boolean {
  const { isCartDelivery, deliveryDetails } = describeCart(cart);
  return isCartDelivery && deliveryDetails.address !== null;
}
