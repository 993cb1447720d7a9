/*
 * Answers requests for the orders that the loyalty programme knows from restaurants' tills: one
 * page of them, one by id, or one that still waits for a rating. Each field starts from the
 * signed-in customer's own in-store list and turns what it picks into the same view. That view
 * takes its amounts from the shared ledger functions, so tax and discounts follow the same rules
 * as in the app's orders.
 */
import { pictureAddress } from '../kitchen/pictureAddress.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { dishPrice } from './dishPrice.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import { zonedTime } from './localTimes.ts';
import type { PlacedOrder } from './order.ts';

/** The order API's `InStoreOrder`: a till tells less of an order than the app, and prices its dishes in dollars. */
function inStoreView(order: PlacedOrder, context: ApiContext) {
  const { id, restaurant, lineItems, placement } = order;
  const ledger = ledgerOf(order);
  const total = totalOf(ledger);
  // Only the price of a dish is divided by 100: 1295 becomes 12.95, while the ledger and the
  // payment stay in cents. The price is always the one for a dish that isn't delivered.
  return {
    __typename: 'InStoreOrder',
    id,
    vendorId: id.slice(-3),
    wantedTime: zonedTime(restaurant, placement.readyAt),
    orderStatus: 'CLOSED',
    isPendingFeedback: !placement.isRated,
    restaurant: { ...restaurant, entityId: restaurant.id },
    lineItems: lineItems.map(({ product, changes, quantity }) => ({
      brinkId: product.id,
      name: product.record.name,
      quantity,
      price: dishPrice(product, changes, false) / 100,
      isCustom: false,
      isCustomProduct: false,
      asset: pictureAddress(context, 'product', product.record.slug),
    })),
    ledger: {
      subtotal: ledger.subtotal,
      tax: ledger.tax,
      tip: ledger.tip,
      total,
      discounts: ledger.discounts.map(({ name, amount }) => ({ name, amount, isLoyalty: true })),
      payments: [{ type: 'CREDIT_CARD', amount: total }],
    },
  };
}

export const inStoreFields: RootFields = {
  inStoreLoyaltyOrders: ({ input: { page, take } }, context) => {
    const orders = context.world.orders.inStoreOf(signedInCustomer(context));
    const inStoreOrders = orders.slice((page - 1) * take, page * take).map((order) => inStoreView(order, context));
    // The last page counts from 0, the requested page from 1: 12 orders with take 5 give last 2,
    // which a caller gets as page 3. An empty list gives 0.
    const last = Math.max(0, Math.ceil(orders.length / take) - 1);
    return {
      __typename: 'InStoreOrdersResponse',
      inStoreOrders,
      pagination: { page, take, total: orders.length, last },
    };
  },

  inStoreLoyaltyOrder: ({ input }, context) => {
    // The search covers the customer's own list alone, so the id of somebody else's order gives
    // null, just like an unknown id.
    const order = context.world.orders.inStoreOf(signedInCustomer(context)).find(({ id }) => id === input.id);
    return order ? inStoreView(order, context) : null;
  },

  inStoreOrderLastPendingFeedback: (_, context) => {
    // Takes the first unrated order in list order. Orders.keepInStore sorts by readyAt, latest
    // first, so after it has run this is the most recent one.
    const order = context.world.orders.inStoreOf(signedInCustomer(context)).find(({ placement }) => !placement.isRated);
    return order ? inStoreView(order, context) : null;
  },
};
