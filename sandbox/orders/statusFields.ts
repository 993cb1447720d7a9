import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { courierOf } from './courierOf.ts';
import type { PlacedOrder } from './order.ts';
import { orderView } from './orderView.ts';
import { type OrderProgress, progressOf } from './progressOf.ts';

/** The kitchen system's own words, coarser than the app's. */
const kitchenStatus: Record<OrderProgress, string> = {
  received: 'ORDER_CREATED',
  preparing: 'ORDER_SUBMITTED',
  readyForCourier: 'KITCHEN_COMPLETED',
  delivering: 'KITCHEN_COMPLETED',
  completed: 'KITCHEN_COMPLETED',
  failed: 'ORDER_STATUS_FAILED',
};

function statusView(order: PlacedOrder, context: ApiContext) {
  const now = context.world.clock.now();
  const { progress, since } = progressOf(order.placement, now);
  return {
    __typename: 'OrderStatus',
    order: orderView(order, context),
    flattenedOrderStatus: progress,
    orderStatus: progress,
    tureenStatus: kitchenStatus[progress],
    tureenUpdatedAt: since.toISOString(),
    canceledStatus: order.placement.ending?.by === 'customer' ? 'CANCELED_SUCCESS' : null,
    courierDetails: progress === 'delivering' ? courierOf(order, since, now) : null,
  };
}

export const statusFields: RootFields = {
  /** Without an id: the latest order. */
  orderStatus: ({ orderId }, context) => {
    const { session, world } = context;
    const placed = session.customer ? world.orders.placedBy(session.customer) : [];
    const order = orderId ? placed.find(({ id }) => id === orderId) : placed[0];
    if (order) return statusView(order, context);
    return orderId ? refusal('InvalidOrder', 'We could not find this order.') : null;
  },
};
