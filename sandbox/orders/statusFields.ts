/*
 * Answers the app's questions about a placed order's progress and about a won challenge. No step
 * is stored: statusView derives it from the placement's times through progressOf, and the
 * courier's position from the start of the current step. An order is looked up among the caller's
 * own orders.
 */
import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import type { PlacedOrder, Placement } from './order.ts';
import { orderView } from './orderView.ts';
import { arrivalOf, type OrderProgress, progressOf } from './progressOf.ts';

/** The kitchen system's names for the steps, which are coarser than the app's. */
const kitchenStatus: Record<OrderProgress, string> = {
  received: 'ORDER_CREATED',
  preparing: 'ORDER_SUBMITTED',
  readyForCourier: 'KITCHEN_COMPLETED',
  delivering: 'KITCHEN_COMPLETED',
  completed: 'KITCHEN_COMPLETED',
  failed: 'ORDER_STATUS_FAILED',
};

/**
 * Either status shows only once its time has come. A cancellation by the customer that took effect
 * goes before an earlier refused one.
 */
function canceledStatusOf({ ending, refusedCancellationAt }: Placement, now: Date): string | null {
  if (ending?.by === 'customer' && ending.at <= now) return 'CANCELED_SUCCESS';
  return refusedCancellationAt && refusedCancellationAt <= now ? 'ORDER_ALREADY_STARTED' : null;
}

/** Where the courier is. The sandbox's couriers ride in a straight line. */
function courierOf({ restaurant, delivery, placement }: PlacedOrder, left: Date, now: Date) {
  const arrival = arrivalOf(placement);
  // An outpost's order passes through the delivering step too, so that step alone doesn't promise
  // an address to ride to.
  if (!delivery || !arrival) return null;
  // The share of the way that is done: having left at 12:00 with arrival at 12:20, the courier has
  // covered 0.25 of it at 12:05. A latitude from 40.70 to 40.74 is then 40.71.
  const share = (now.getTime() - left.getTime()) / (arrival.getTime() - left.getTime());
  const between = (from: number, to: number) => from + (to - from) * share;
  return {
    name: 'Robin',
    phone: '9175550176',
    latitude: between(restaurant.latitude, delivery.address.latitude),
    longitude: between(restaurant.longitude, delivery.address.longitude),
  };
}

function statusView(order: PlacedOrder, context: ApiContext) {
  // One moment serves the whole view, so that the step, the cancellation and the courier's
  // position agree.
  const now = context.world.clock.now();
  const { progress, since } = progressOf(order.placement, now);
  return {
    __typename: 'OrderStatus',
    order: orderView(order, context),
    flattenedOrderStatus: progress,
    orderStatus: progress,
    tureenStatus: kitchenStatus[progress],
    tureenUpdatedAt: since.toISOString(),
    canceledStatus: canceledStatusOf(order.placement, now),
    courierDetails: progress === 'delivering' ? courierOf(order, since, now) : null,
  };
}

export const statusFields: RootFields = {
  challengeCelebrationV2: (_, context) => {
    const { customer } = context.session;
    const celebration = customer && context.world.orders.takeCelebration(customer);
    if (!celebration) return null;
    return {
      title: 'Four at one table',
      celebrationCopy: `Four different dishes in one order: here is your ${celebration.prize}.`,
      expirationDate: celebration.endsAt.toISOString(),
      challengesIds: [celebration.challengeId],
    };
  },

  /** Without an id, this answers for the latest order. */
  orderStatus: ({ orderId }, context) => {
    const { session, world } = context;
    const placed = session.customer ? world.orders.placedBy(session.customer) : [];
    // Taking the first entry as the latest order relies on placedBy listing the newest first.
    const order = orderId ? placed.find(({ id }) => id === orderId) : placed[0];
    if (order) return statusView(order, context);
    // An id that isn't among the caller's orders is refused, whereas having no order at all is a
    // plain null.
    return orderId ? refusal('InvalidOrder', 'We could not find this order.') : null;
  },
};
