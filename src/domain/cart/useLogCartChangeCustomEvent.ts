import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import { useBraze } from '@/services/messaging/BrazeProvider';

import { getCartLedgerTotal, getCartLineItemsCount } from './cartRules';

interface CartChange {
  action: 'ADD' | 'REMOVE';
  /** The cart after the change. */
  cart: CartDataFragment;
  productName: string;
}

/** Gives a function that reports a change to the messaging service, which reminds guests of a filled cart. */
export function useLogCartChangeCustomEvent(): (change: CartChange) => void {
  const { logCustomEvent } = useBraze();
  return ({ action, cart, productName }) => {
    logCustomEvent('cart.changed', {
      action,
      productName,
      cartId: cart.id,
      restaurantSlug: cart.restaurant.slug,
      lineItemsCount: getCartLineItemsCount(cart.lineItems),
      total: convertPriceToFloat(getCartLedgerTotal(cart.ledger)),
    });
  };
}
