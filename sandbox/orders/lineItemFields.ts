/*
 * Looks up single dishes and manages a customer's favorites. The lookups pass an item together
 * with its order to the view, because delivery decides about price and dressing. By id, only the
 * caller's own cart, orders and favorites are searched; by slug, those of all customers and
 * sessions.
 */
import { refusal } from '../order-api/refusal.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { signedInCustomer } from '../people/signedInCustomer.ts';
import { lineItemView } from './lineItemView.ts';
import type { OrderedItem } from './orders.ts';

const pageSize = 10;

const view = ({ lineItem, order }: OrderedItem, context: ApiContext) => lineItemView(lineItem, order, context);

function found(item: OrderedItem | undefined, context: ApiContext) {
  if (!item) return refusal('LineItemNotFound', 'We could not find this dish.');
  return { __typename: 'LineItemSuccess', lineItem: view(item, context) };
}

export const lineItemFields: RootFields = {
  lineItem: ({ input }, context) => found(context.world.orders.itemOf(context.session, input.id), context),
  lineItemBySlug: ({ input }, context) => found(context.world.orders.sharedItem('slug', input.slug), context),

  favoriteLineItem: ({ input }, context) => {
    const { session, world } = context;
    const customer = signedInCustomer(context);
    const item = world.orders.itemOf(session, input.lineItemId);
    // A product that doesn't match the line item ends the request here, before the favorites
    // change.
    if (!item || item.lineItem.product.id !== input.productId) return null;
    // This has to come before the view, which reads the favorite state back from the orders.
    // Setting a favorite twice keeps one entry and moves it to the front.
    world.orders.setFavorite(customer, item, input.favorited);
    return view(item, context);
  },

  favoritedLineItems: ({ input }, context) => {
    const favorites = context.world.orders.favoritesOf(signedInCustomer(context));
    // Pages count from 0 here: page 2 starts at item 20, and a negative page gives the first one.
    const from = Math.max(0, input.page) * pageSize;
    return favorites.slice(from, from + pageSize).map((item) => view(item, context));
  },
};
