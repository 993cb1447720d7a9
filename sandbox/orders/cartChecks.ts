import type { ApiContext } from '../order-api/types.ts';
import type { Address } from '../people/customer.ts';
import { deliveryTo } from '../restaurants/deliveryTo.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import type { Delivery, LineItem, Order } from './order.ts';
import { Refused, refuseIf } from './refused.ts';

export interface AskedDelivery {
  addressId: string;
  vendor: string;
  vendorRestaurantId: string;
}

export function checkRestaurant({ hours, closedReason, name }: Restaurant): void {
  refuseIf(closedReason !== null, 'LocationClosed', `${name} takes no orders right now. ${closedReason}`);
  refuseIf(hours.length === 0, 'RestaurantHoursMissing', `${name} hasn't told us its hours yet.`);
}

export function checkUnlocked(cart: Order | undefined, { world }: ApiContext): void {
  const isBeingPaid = cart !== undefined && world.payments.isPaying(cart.id);
  refuseIf(isBeingPaid, 'ValidationError', 'This order is being paid. Please wait a moment.');
}

export function checkQuantity(
  { restaurant, delivery }: Pick<Order, 'restaurant' | 'delivery'>,
  lineItems: readonly Pick<LineItem, 'quantity'>[],
): void {
  const count = lineItems.reduce((sum, { quantity }) => sum + quantity, 0);
  const { maxQuantity, maxDeliveryQuantity, name } = restaurant;
  refuseIf(
    delivery !== null && count > maxDeliveryQuantity,
    'RestaurantMaxDeliveryQuantityExceeded',
    `${name} delivers at most ${maxDeliveryQuantity} items at a time.`,
  );
  refuseIf(
    count > maxQuantity,
    'RestaurantMaxQuantityExceeded',
    `${name} takes at most ${maxQuantity} items at a time.`,
  );
}

export function checkReach(address: Address, restaurant: Restaurant): void {
  refuseIf(
    deliveryTo(address, [restaurant]) === undefined,
    'ValidationError',
    `${restaurant.name} doesn't deliver to this address.`,
    'deliveryOrderDetails',
  );
}

export function readDelivery(asked: AskedDelivery, restaurant: Restaurant, { session, world }: ApiContext): Delivery {
  const address = world.people.addressesOf(session).find(({ id }) => id === asked.addressId);
  if (!address) throw new Refused('ValidationError', 'Please choose a delivery address.', 'deliveryOrderDetails');
  checkReach(address, restaurant);
  return { address, vendor: asked.vendor, vendorRestaurantId: asked.vendorRestaurantId };
}

/** Why the caller can't change a line item that isn't in the cart. */
export function missingFrom(cart: Order | undefined, lineItemId: string, { session, world }: ApiContext): Refused {
  const { orders } = world;
  if (orders.isInAnotherCart(lineItemId)) {
    return new Refused('UnauthorizedLineItemModification', 'This dish is in somebody else’s bag.', 'lineItemId');
  }
  if (orders.itemOf(session, lineItemId)?.order.placement) {
    return new Refused('UnauthorizedOrderModification', 'This order has been placed already.', 'lineItemId');
  }
  return cart
    ? new Refused('ValidationError', 'This dish is no longer in your bag.', 'lineItemId')
    : new Refused('CartNotFound', 'Your bag is empty.', 'lineItemId');
}
