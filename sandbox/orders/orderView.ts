/*
 * Builds the app's view of an order, whether it is still a cart or already placed. The common
 * fields come first, with amounts from the ledger; a placed order then gets its payments, times
 * and progress on top. The lists of dishes, offered times, rewards and payments are functions, so
 * their work waits until they are called. Placement decides most cases: a cart offers times and
 * rewards, a placed order doesn't.
 */
import { addDays } from 'date-fns';

import { pictureAddress } from '../kitchen/pictureAddress.ts';
import type { ApiContext } from '../order-api/types.ts';
import { cardBrands } from '../people/savedCards.ts';
import { restaurantView } from '../restaurants/restaurantView.ts';
import { rewardViews } from '../rewards/rewardViews.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import { lineItemView } from './lineItemView.ts';
import { courierTime, zonedTime } from './localTimes.ts';
import type { Order, PlacedOrder } from './order.ts';
import { progressOf } from './progressOf.ts';
import { offeredTimes } from './wantedTimes.ts';

function deliveryView({ id, delivery, restaurant, placement }: Order, { session, world }: ApiContext) {
  if (!delivery) return null;
  const { address, vendor, vendorRestaurantId } = delivery;
  // A placed order keeps its address even after the customer deletes it. For a cart, includes
  // compares by identity, so an equal copy of a saved address would not count.
  const isKept = placement !== null || world.people.addressesOf(session).includes(address);
  return {
    id,
    orderId: id,
    // When the address is deleted, the cart has none until the guest chooses another.
    address: isKept ? address : null,
    deliveryFee: restaurant.delivery?.fee ?? 0,
    tip: placement?.tip ?? 0,
    vendor,
    vendorRestaurantId,
    estimatedDeliveryTime: placement?.deliveredAt ? courierTime(restaurant, placement.deliveredAt) : null,
  };
}

/** How an order was paid: credit first, a card for the rest. */
function paymentsOf(order: PlacedOrder) {
  const { credit, card, ending, placedAt } = order.placement;
  // The total already has the credit taken off. Dishes for 2000 with 180 tax and 500 credit leave
  // 1680 for the card, and the two payments add up to 2180.
  const charged = totalOf(ledgerOf(order));
  const payment = (name: string, processor: string, amountInCents: number) => ({
    id: `${order.id}-${name}`,
    processor,
    amountInCents,
    paymentTime: placedAt.toISOString(),
    refunded: ending?.isPaidBack ?? false,
    refundedAmount: ending?.isPaidBack ? amountInCents : 0,
  });
  // Parts of zero are left out: when credit covers everything, there is no card entry. A refund
  // applies to each payment in full or not at all.
  return [
    ...(credit > 0 ? [payment('credit', 'Stipend', credit)] : []),
    ...(charged > 0
      ? [{ ...payment('card', 'Card', charged), type: card && cardBrands[card.cardType], last4: card?.last4 }]
      : []),
  ];
}

/** The fields that only a placed order has. */
function placementView(order: PlacedOrder, { world }: ApiContext) {
  const { placement, restaurant } = order;
  // One reading of the clock serves both the progress and the day for the points, so they can't
  // disagree within a view.
  const now = world.clock.now();
  const { progress } = progressOf(placement, now);
  // An order counts as cancelled here only if the customer ended it; an ending by the kitchen
  // leaves isCanceled false.
  return {
    vendorId: order.id.slice(-4),
    wantedTime: zonedTime(restaurant, placement.readyAt),
    dropoffLocation: placement.dropOffLocation,
    // The app shows the earned points for a day. By then they are in the account.
    hasEarnedLoyaltyPoints:
      progress !== 'failed' && placement.customer.memberSince !== null && addDays(placement.readyAt, 1) > now,
    isPendingFeedback: progress === 'completed' && !placement.isRated,
    isCanceled: placement.ending?.by === 'customer',
    payments: () => paymentsOf(order),
    orderSource: placement.source === 'TILL' ? null : placement.source,
  };
}

/**
 * As a type guard, this lets the view pass an order to placementView without a cast.
 */
export function isPlaced(order: Order): order is PlacedOrder {
  return order.placement !== null;
}

/** The order API's `Order`, which is a cart as long as it has not been placed. */
export function orderView(order: Order, context: ApiContext) {
  const { id, restaurant, delivery, lineItems, placement, party } = order;
  const { customer } = context.session;
  // Without a placement, ledgerOf takes tip and credit as 0, so a cart's total contains neither.
  const ledger = ledgerOf(order);
  // In an empty cart this is undefined, and so is the picture.
  const [first] = lineItems;
  // A cart counts as coming from the app. Placed kiosk and till orders without delivery become
  // IN_STORE, and neither kind can be tracked.
  const isFromApp = !placement || placement.source === 'NATIVE';
  // The later spread of placementView adds nothing for a cart, because spreading false gives no
  // fields.
  return {
    __typename: 'Order',
    id,
    orderType: delivery ? 'DELIVERY' : isFromApp ? 'PICKUP' : 'IN_STORE',
    restaurant: restaurantView(restaurant, context),
    deliveryOrderDetail: deliveryView(order, context),
    multipartyDetails: party && { displayName: party.name, joinCode: party.joinCode },
    lineItems: () => lineItems.map((lineItem) => lineItemView(lineItem, order, context)),
    availableWantedTimes: () => (placement ? [] : offeredTimes(order, context.world)),
    availableRewards: () => (placement || !customer ? [] : rewardViews(customer, context).earned),
    eligiblePointRewards: () =>
      placement || !customer ? [] : rewardViews(customer, context).forPoints.filter(({ redeemable }) => redeemable),
    canTrackOrderStatus: isFromApp,
    ledger: { ...ledger, selectedRewards: ledger.discounts.map((discount) => discount.id) },
    total: totalOf(ledger),
    description: lineItems.map(({ customName, product }) => customName ?? product.record.name).join(', '),
    asset: first && pictureAddress(context, 'product', first.product.record.slug),
    ...(isPlaced(order) && placementView(order, context)),
  };
}
