/*
 * Answers requests for a customer's order history and for a delivery that is still under way. Both
 * history lists go through pageOf, which checks the paging input, cuts out one page and builds
 * views for that page alone. The delivery field skips paging and gives one order or null.
 */
import { validationError } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import type { PlacedOrder } from './order.ts';
import { orderView } from './orderView.ts';
import { isUnderWay } from './progressOf.ts';

interface Page {
  page?: number | null;
  take?: number | null;
}

function pageOf(orders: readonly PlacedOrder[], asked: Page, context: ApiContext) {
  // A missing or null value gets the default, but 0 stays 0 and is refused below.
  const page = asked.page ?? 1;
  const take = asked.take ?? 10;
  const error = validationError({
    page: page < 1 && 'Pages count from 1.',
    take: (take < 1 || take > 100) && 'Take 1 to 100 orders at a time.',
  });
  if (error) return error;
  // With 23 orders, page 3 and take 10, slice(20, 30) gives the remaining three orders, and last
  // is 2. Without Math.max, an empty history would give -1.
  return {
    __typename: 'OrdersResponseSuccess',
    orders: orders.slice((page - 1) * take, page * take).map((order) => orderView(order, context)),
    // The number of the last page counts from 0, but that of the requested page from 1.
    pagination: { page, take, total: orders.length, last: Math.max(0, Math.ceil(orders.length / take) - 1) },
  };
}

export const historyFields: RootFields = {
  orders: ({ input }, context) => pageOf(context.world.orders.placedBy(signedInCustomer(context)), input, context),

  ordersV2: ({ input }, context) => {
    const { session, world } = context;
    // The restaurant search sends this for guests, too, who have no orders.
    if (!session.customer) return null;
    const now = world.clock.now();
    // Both filters run before paging, so total and last count only the orders that are left.
    // Orders that the kitchen cancelled pass the first filter whatever the input says.
    const orders = world.orders
      .placedBy(session.customer)
      .filter(({ placement }) => input.includeCanceledOrders || placement.ending?.by !== 'customer')
      .filter(({ placement }) => input.includePlacedOrders || !isUnderWay(placement, now));
    return pageOf(orders, input, context);
  },

  inFlightDeliveryOrder: (_, context) => {
    const order = context.world.orders.deliveryUnderWay(signedInCustomer(context));
    return order ? orderView(order, context) : null;
  },
};
