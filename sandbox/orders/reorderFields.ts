import { ingredientView } from '../kitchen/ingredientView.ts';
import { productView } from '../kitchen/productView.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { type AskedDelivery, checkQuantity, checkUnlocked, readDelivery } from './cartChecks.ts';
import { copyDish, type DishCopy } from './copyDish.ts';
import { isGuestAt, participantOf } from './groupOrders.ts';
import type { LineItem, Order } from './order.ts';
import { orderView } from './orderView.ts';
import { answer, Refused, refuseIf } from './refused.ts';

interface ReorderInput {
  id: string;
  destinationRestaurantId: string;
  deliveryOrderDetails?: AskedDelivery | null;
  ignoreConflicts: boolean;
}

interface Source {
  lineItems: readonly LineItem[];
  /** Takes the copies in, beside the dishes that it keeps. Without one, a new cart begins. */
  cart?: Order;
  kept?: readonly LineItem[];
}

type FindSource = (id: string, restaurant: Restaurant, context: ApiContext) => Source | undefined;

/** The cart itself moves; a past order takes its place. Who leaves a group order for elsewhere takes their own dishes. */
const findOrder: FindSource = (id, _, { session, world }) => {
  const cart = world.orders.cartOf(session);
  if (cart?.id === id && isGuestAt(cart, session.customer)) {
    return { lineItems: cart.lineItems.filter(({ participant }) => participant?.customer === session.customer) };
  }
  if (cart?.id === id) return { lineItems: cart.lineItems, cart };
  return session.customer ? world.orders.placedBy(session.customer).find((order) => order.id === id) : undefined;
};

/** One dish joins those that the cart has from the same restaurant. */
const findLineItem: FindSource = (id, restaurant, { session, world }) => {
  const { lineItem } = world.orders.itemOf(session, id) ?? world.orders.sharedItem('id', id) ?? {};
  const cart = world.orders.cartOf(session);
  if (!lineItem) return undefined;
  return cart?.restaurant === restaurant
    ? { lineItems: [{ ...lineItem, participant: participantOf(cart, session) }], cart, kept: cart.lineItems }
    : { lineItems: [lineItem] };
};

function conflictView(
  { product }: LineItem,
  { type, missing }: NonNullable<DishCopy['conflict']>,
  context: ApiContext,
) {
  return {
    type,
    product: productView(product, context),
    unavailableIngredients: missing.map((portion) => ingredientView(portion, context)),
  };
}

function reorder(find: FindSource, input: ReorderInput, context: ApiContext) {
  const { session, world } = context;
  const { ids, orders, restaurants } = world;
  const restaurant = findRestaurant(restaurants, input.destinationRestaurantId);
  if (!restaurant) throw new Refused('ValidationError', 'Please choose a restaurant.', 'destinationRestaurantId');
  const source = find(input.id, restaurant, context);
  if (!source?.lineItems.length) throw new Refused('ValidationError', 'There is nothing to order again.', 'id');
  checkUnlocked(orders.cartOf(session), context);
  const isClosed = restaurant.closedReason !== null || restaurant.hours.length === 0;
  refuseIf(isClosed, 'CanNotReorder', `${restaurant.name} takes no orders right now.`);
  const asked = input.deliveryOrderDetails;
  const delivery = asked ? readDelivery(asked, restaurant, context) : null;

  const copies = source.lineItems.map((lineItem) => ({ lineItem, ...copyDish(lineItem, restaurant) }));
  const dishes = copies.flatMap(({ dish }) => dish ?? []);
  const conflicts = copies.flatMap(({ lineItem, conflict }) =>
    conflict ? conflictView(lineItem, conflict, context) : [],
  );
  const isNothingAvailable = dishes.length === 0;
  if (isNothingAvailable || (conflicts.length > 0 && !input.ignoreConflicts)) {
    return { __typename: 'ReorderConflict', isNothingAvailable, conflicts };
  }

  const { kept = [] } = source;
  checkQuantity({ restaurant, delivery }, [...kept, ...dishes]);
  const copied = copies.flatMap(({ dish, lineItem }) => {
    if (!dish) return [];
    const id = ids.next();
    const participant = source.cart && lineItem.participant;
    return { ...dish, id, slug: `${dish.product.record.slug}-${id}`, participant };
  });
  const cart = source.cart ?? orders.startCart(session, restaurant);
  Object.assign<Order, Partial<Order>>(cart, { restaurant, delivery, lineItems: [...kept, ...copied] });
  const isMixingSupported = delivery === null && !restaurant.isOutpost;
  return { __typename: 'ReorderSuccess', cart: orderView(cart, context), isMixingSupported };
}

export const reorderFields: RootFields = {
  reorderOrder: ({ input }, context) => ({
    conflicts: [],
    ...answer('ReorderOrderResponseUnion', () => reorder(findOrder, input, context)),
  }),
  reorderLineItem: ({ input }, context) => ({
    conflicts: [],
    ...answer('ReorderLineItemResponseUnion', () => reorder(findLineItem, input, context)),
  }),
};
