/*
 * Decides whether a cart may be placed and works out the details that are kept with the placed
 * order. The checks run in a fixed order and the first that fails throws a Refused, so the caller
 * learns of one problem at a time. The clock is read once, and that moment serves for placedAt and
 * for the expiry of rewards and credits. Placing is left to submitOrder, which calls this before
 * it charges a card.
 */
import { addMinutes } from 'date-fns';

import { availableCredit } from '../people/availableCredit.ts';
import type { Customer } from '../people/customer.ts';
import { checkIfExpired, failuresOf } from '../rewards/rewards.ts';
import type { World } from '../world.ts';
import { checkReach } from './cartChecks.ts';
import { courierMinutes } from './courierMinutes.ts';
import { isGuestAt } from './groupOrders.ts';
import { ledgerOf, rewardedCart, totalOf } from './ledgerOf.ts';
import type { Order, Placement } from './order.ts';
import type { Orders } from './orders.ts';
import { Refused, refuseIf } from './refused.ts';
import { offeredTimes, readWantedTime } from './wantedTimes.ts';

export interface Checkout {
  wantedTime: string;
  pickupTip: number;
  useCredit: boolean;
  /**
   * An id that matches none of the restaurant's drop-off locations ends as null in the placement,
   * just as a missing one does.
   */
  dropoffLocationId?: string | null;
}

/** An area code and an exchange begin with 2 to 9. */
const phoneNumber = /^([2-9]\d{2}){2}\d{4}$/;

function checkDelivery({ delivery, restaurant }: Order, subtotal: number, customer: Customer, orders: Orders): void {
  if (!delivery) return;
  const { address } = delivery;
  const minSubtotal = restaurant.delivery?.minSubtotal ?? 0;
  refuseIf(
    orders.deliveryUnderWay(customer) !== undefined,
    'DeliveryAlreadyInFlight',
    'A courier is on the way to you.',
  );
  // This compares objects, not their contents: an equal copy of a saved address would be refused.
  refuseIf(!customer.addresses.includes(address), 'ValidationError', 'Please choose a delivery address.');
  // The customer may have changed the address since adding it to the cart.
  checkReach(address, restaurant);
  refuseIf(!/\d/.test(address.street), 'DeliverySpecifyAddress', 'Please add the house number to the address.');
  // The subtotal here is the one before discounts, so a reward can't push an order below the
  // minimum. A subtotal equal to the minimum passes.
  refuseIf(subtotal < minSubtotal, 'MinimumDeliverySubtotalNotMet', 'This is too little for a delivery.');
}

function checkReward(order: Order, customer: Customer, readyAt: Date, now: Date): void {
  const { reward } = order;
  if (!reward) return;
  const isExpired = checkIfExpired(customer, reward.id, now);
  // An expired reward isn't tested against its rule. Otherwise the rule is judged for the time
  // when the food is ready, not for the time of ordering, and just the first failure is reported.
  const [failure] = isExpired ? ['REWARD_EXPIRED'] : failuresOf(reward.rule, rewardedCart(order), readyAt);
  const message = `“${reward.rule.name}” can’t be used for this order.`;
  if (failure) throw new Refused('RewardNotValidated', message, 'orderId', { failureCode: failure });
}

/** Checks everything but the payment, and gives the details of the order to place. */
export function placementFor(
  order: Order,
  checkout: Checkout,
  customer: Customer,
  world: Pick<World, 'clock' | 'orders'>,
): Omit<Placement, 'card'> {
  const now = world.clock.now();
  const { restaurant, lineItems, delivery } = order;
  const { pickupTip: tip, useCredit, dropoffLocationId } = checkout;
  const { subtotal, discountsTotal } = ledgerOf(order);
  const missing = lineItems.find(({ product }) => product.outOfStock)?.product.record.name;
  const [host] = order.party?.participants ?? [];
  refuseIf(lineItems.length === 0, 'ValidationError', 'Your bag is empty.', 'orderId');
  refuseIf(isGuestAt(order, customer), 'ValidationError', `Only ${host?.name} can place this order.`, 'orderId');
  refuseIf(restaurant.closedReason !== null, 'StoreOffline', `${restaurant.name} takes no orders right now.`);
  refuseIf(missing !== undefined, 'ProductUnavailable', `${missing} has run out.`);
  refuseIf(!phoneNumber.test(customer.phoneNumber), 'InvalidCustomerPhone', 'We can’t call you at your phone number.');
  // The limit is what the dishes cost after discounts: with a subtotal of 1500 and discounts of
  // 200, a tip of 1300 passes and 1301 is refused.
  refuseIf(tip < 0 || tip > subtotal - discountsTotal, 'InvalidTip', 'This tip is too high for the order.');
  checkDelivery(order, subtotal, customer, world.orders);

  // This comes before the wanted time is read, so that a restaurant without any offered time gets
  // its own refusal instead of the one for a time that has gone.
  const isClosed = offeredTimes(order, world).length === 0;
  refuseIf(isClosed, 'RestaurantIsNotAcceptingOrders', `${restaurant.name} is closed all week.`);
  const readyAt = readWantedTime(order, checkout.wantedTime, world);
  if (!readyAt) throw new Refused('TimeslotUnavailable', 'This time is no longer available.');
  checkReward(order, customer, readyAt, now);

  // The total includes the tip but no credit yet, because it caps the credit: with a total of
  // 1800, an available 2500 gives 1800 and an available 500 gives 500.
  const total = totalOf(ledgerOf(order, { tip, credit: 0 }));
  return {
    customer,
    placedAt: now,
    readyAt,
    deliveredAt: delivery ? addMinutes(readyAt, courierMinutes(restaurant)) : null,
    tip,
    credit: useCredit ? Math.min(availableCredit(customer.credits, now), total) : 0,
    dropOffLocation: restaurant.dropOffLocations.find(({ id }) => id === dropoffLocationId)?.name ?? null,
    source: 'NATIVE',
    isOutpost: restaurant.isOutpost,
    minutesBehind: 0,
    ending: null,
    refusedCancellationAt: null,
    isRated: false,
  };
}
