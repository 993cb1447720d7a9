import { addSeconds, subDays } from 'date-fns';

import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import type { PlacedOrder } from './order.ts';
import { isUnderWay, kitchenStart } from './progressOf.ts';

const cancellationsADay = 3;

/** An outpost's orders leave together, so the kitchen has to agree to a cancellation. */
const secondsToAskKitchen = 5;

type Obstacle = 'canceled' | 'ended' | 'limit' | 'started' | 'unknown';

/** Finds the reason why an order can't be cancelled, if there is one. */
function findObstacle(orderId: string, context: ApiContext): { order?: PlacedOrder; obstacle?: Obstacle } {
  const now = context.world.clock.now();
  const placed = context.world.orders.placedBy(signedInCustomer(context));
  const order = placed.find(({ id }) => id === orderId);
  if (!order) return { obstacle: 'unknown' };
  const { placement } = order;
  if (placement.ending) return { obstacle: 'canceled' };
  if (!isUnderWay(placement, now)) return { obstacle: 'ended' };
  if (kitchenStart(placement) <= now) return { obstacle: 'started' };
  const isRecent = ({ placement: { ending } }: PlacedOrder) => ending?.by === 'customer' && ending.at > subDays(now, 1);
  return placed.filter(isRecent).length < cancellationsADay ? { order } : { obstacle: 'limit' };
}

const reasons: Record<Obstacle, string> = {
  unknown: 'We could not find this order.',
  canceled: 'This order has been canceled before.',
  ended: 'This order is over.',
  started: 'The kitchen is at work on this order.',
  limit: 'You have canceled too many orders today.',
};

const noForNow: Record<Obstacle, string> = {
  unknown: 'CanCancelNotFound',
  canceled: 'CantCancelAlreadyCanceled',
  ended: 'CantCancelOldOrders',
  started: 'CanCancelAlreadySent',
  limit: 'CantCancelLimitExcceeded',
};

const noForGood: Record<Obstacle, string> = {
  unknown: 'OrderNotFound',
  canceled: 'OrderAlreadyCanceled',
  ended: 'CancelOrderFailed',
  started: 'OrderAlreadySentToKitchen',
  limit: 'CancellationLimitExceeded',
};

export const cancelFields: RootFields = {
  canCancelV2: ({ input }, context) =>
    input.map(({ orderId }: { orderId: string }) => {
      const { order, obstacle } = findObstacle(orderId, context);
      if (obstacle) return { ...refusal(noForNow[obstacle], reasons[obstacle]), orderId, canCancel: false };
      const timeToFire = order ? kitchenStart(order.placement).toISOString() : '';
      return { __typename: 'CanCancel', orderId, canCancel: true, timeToFire };
    }),

  cancelOrderV2: ({ input: { orderId } }, context) => {
    const { orders, clock } = context.world;
    const now = clock.now();
    const { order, obstacle } = findObstacle(orderId, context);
    if (obstacle) return { ...refusal(noForGood[obstacle], reasons[obstacle]), orderId, success: false };
    if (!order) return null;
    const { placement } = order;
    const success = { orderId, success: true, reason: null };
    if (placement.isOutpost) {
      const decidedAt = addSeconds(now, secondsToAskKitchen);
      if (kitchenStart(placement) <= decidedAt) placement.refusedCancellationAt = decidedAt;
      else orders.cancel(order, decidedAt);
      return { __typename: 'CancelOrderSuccessAsync', ...success };
    }
    orders.cancel(order, now);
    if (placement.ending?.isPaidBack) return { __typename: 'CancelOrderSuccess', ...success };
    return { ...refusal('CancelSuccessRefundFailed', 'The bank did not take the money back.'), ...success };
  },
};
