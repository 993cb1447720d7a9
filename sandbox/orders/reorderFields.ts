/*
 * Copies dishes from a cart, a past order or a single line item into a cart at a chosen
 * restaurant. A FindSource says which dishes to copy and whether an existing cart takes them in;
 * reorder then rebuilds each dish from the new restaurant's menu with copyDish and collects what
 * is missing there. All refusals and conflicts come before the cart is begun or changed, so an
 * attempt that fails leaves the caller's cart as it was.
 */
import { ingredientView } from '../kitchen/ingredientView.ts';
import type { MenuIngredient, MenuProduct } from '../kitchen/menuTypes.ts';
import { productView } from '../kitchen/productView.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { type AskedDelivery, checkQuantity, checkUnlocked, readDelivery } from './cartChecks.ts';
import { choicesOf } from './choicesOf.ts';
import { addedTo, dishPortions, removedFrom } from './dishPortions.ts';
import { isGuestAt, participantOf } from './groupOrders.ts';
import type { LineItem, Order } from './order.ts';
import { orderView } from './orderView.ts';
import { readDish } from './readDish.ts';
import { answer, Refused, refuseIf } from './refused.ts';

interface ReorderInput {
  id: string;
  destinationRestaurantId: string;
  /**
   * Without details the cart becomes a pickup, even if it was a delivery before.
   */
  deliveryOrderDetails?: AskedDelivery | null;
  ignoreConflicts: boolean;
}

interface Source {
  lineItems: readonly LineItem[];
  /** The cart that takes in the copied dishes. Without one, a new cart begins. */
  cart?: Order;
  /**
   * Line items that are already in the cart. They stay in front of the copies and keep their ids.
   */
  kept?: readonly LineItem[];
}

type FindSource = (id: string, restaurant: Restaurant, context: ApiContext) => Source | undefined;

/** The caller's cart moves; a past order replaces it. Guests who leave a group order take only their own dishes. */
const findOrder: FindSource = (id, _, { session, world }) => {
  const cart = world.orders.cartOf(session);
  // This must be asked before the plain match below, which would hand the host's whole cart to a
  // guest. No cart is returned, so the guest's dishes go into a new one.
  if (cart?.id === id && isGuestAt(cart, session.customer)) {
    return { lineItems: cart.lineItems.filter(({ participant }) => participant?.customer === session.customer) };
  }
  if (cart?.id === id) return { lineItems: cart.lineItems, cart };
  // A placed order serves as a source by its line items alone. Without a customer there are no
  // past orders to look through, and reorder refuses the missing source.
  return session.customer ? world.orders.placedBy(session.customer).find((order) => order.id === id) : undefined;
};

/** A single dish is added to the cart, if that is from the same restaurant. */
const findLineItem: FindSource = (id, restaurant, { session, world }) => {
  const { lineItem } = world.orders.itemOf(session, id) ?? world.orders.sharedItem('id', id) ?? {};
  const cart = world.orders.cartOf(session);
  if (!lineItem) return undefined;
  // The copy belongs to the caller's participant, not to whoever first ordered the dish. With a
  // cart from another restaurant, or none, a new cart begins.
  return cart?.restaurant === restaurant
    ? { lineItems: [{ ...lineItem, participant: participantOf(cart, session) }], cart, kept: cart.lineItems }
    : { lineItems: [lineItem] };
};

type Dish = ReturnType<typeof readDish>;

interface DishCopy {
  /** The dish without ingredients that the restaurant lacks; undefined when it can't make the rest. */
  dish?: Dish;
  /**
   * A conflict can come together with a dish: one that lacks an ingredient is still offered
   * without it.
   */
  conflict?: { type: 'PRODUCT_UNAVAILABLE' | 'INGREDIENT_UNAVAILABLE'; missing: readonly MenuIngredient[] };
}

/**
 * Ingredients are named by their base id, by which the other restaurant's choices can be looked
 * up.
 */
const nameIngredients = (portions: readonly MenuIngredient[]) =>
  portions.map(({ baseIngredientId }) => ({ ingredientId: baseIngredientId }));

function findMissing(product: MenuProduct, portions: readonly MenuIngredient[]): MenuIngredient[] {
  const choices = choicesOf(product);
  const missing = portions.filter(({ baseIngredientId }) => choices.get(baseIngredientId)?.modification.outOfStock);
  // The map keeps one portion for each base id, so a double portion of salmon is reported once.
  return [...new Map(missing.map((portion) => [portion.baseIngredientId, portion])).values()];
}

function readRest(product: MenuProduct, lineItem: LineItem, missing: readonly MenuIngredient[]): Dish | undefined {
  const isThere = ({ baseIngredientId }: MenuIngredient) =>
    !missing.some((portion) => portion.baseIngredientId === baseIngredientId);
  const { changes, quantity, customName, mixedDressings } = lineItem;
  const removed = removedFrom(changes);
  try {
    // Swaps go in as separate additions and removals, and readDish pairs them again at the new
    // product's prices. A missing ingredient is taken out of the guest's removals and added from
    // the new recipe, so it isn't removed twice when the guest had already left it out.
    return readDish(product, {
      quantity,
      customName,
      additions: nameIngredients(addedTo(changes).filter(isThere)),
      removals: nameIngredients([...removed.filter(isThere), ...product.recipe.filter((portion) => !isThere(portion))]),
      substitutions: [],
      mixedDressingDetails: mixedDressings.filter(
        ({ ingredientId }) => !missing.some((portion) => portion.ingredientId === ingredientId),
      ),
    });
  } catch (error) {
    // The rest may be no valid dish, such as a salad without leaves.
    if (error instanceof Refused) return undefined;
    // Other errors are no verdict on the dish and must not pass for a missing one.
    throw error;
  }
}

/** Copies a dish for another restaurant's kitchen. */
function copyDish(lineItem: LineItem, { menu }: Restaurant): DishCopy {
  const { baseProductId } = lineItem.product;
  const dishes = menu.flatMap(({ products }) => products);
  const product = dishes.find((dish) => dish.baseProductId === baseProductId && !dish.outOfStock);
  if (!product) return { conflict: { type: 'PRODUCT_UNAVAILABLE', missing: [] } };
  // The guest's changes are applied to the new recipe first, so an ingredient that the guest had
  // removed causes no conflict when it has run out.
  const missing = findMissing(product, dishPortions(product, lineItem.changes));
  const dish = readRest(product, lineItem, missing);
  return missing.length > 0 ? { dish, conflict: { type: 'INGREDIENT_UNAVAILABLE', missing } } : { dish };
}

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
  // The caller's present cart is checked even if a past order is about to replace it.
  checkUnlocked(orders.cartOf(session), context);
  const isClosed = restaurant.closedReason !== null || restaurant.hours.length === 0;
  refuseIf(isClosed, 'CanNotReorder', `${restaurant.name} takes no orders right now.`);
  const asked = input.deliveryOrderDetails;
  const delivery = asked ? readDelivery(asked, restaurant, context) : null;

  // Each copy keeps its line item at its side, for the conflict's product and later for the
  // participant.
  const copies = source.lineItems.map((lineItem) => ({ lineItem, ...copyDish(lineItem, restaurant) }));
  const dishes = copies.flatMap(({ dish }) => dish ?? []);
  const conflicts = copies.flatMap(({ lineItem, conflict }) =>
    conflict ? conflictView(lineItem, conflict, context) : [],
  );
  const isNothingAvailable = dishes.length === 0;
  // Ignoring conflicts helps only while a dish is left. With one of three dishes missing, the
  // other two move; with all of them missing, the answer stays a conflict.
  if (isNothingAvailable || (conflicts.length > 0 && !input.ignoreConflicts)) {
    return { __typename: 'ReorderConflict', isNothingAvailable, conflicts };
  }

  const { kept = [] } = source;
  // The kept dishes count too. The new restaurant and delivery are passed by themselves, because
  // the cart doesn't have them yet.
  checkQuantity({ restaurant, delivery }, [...kept, ...dishes]);
  const copied = copies.flatMap(({ dish, lineItem }) => {
    if (!dish) return [];
    // Copies get new ids even when the cart merely moves, so ids from before the move no longer
    // fit its line items.
    const id = ids.next();
    // Participants belong to the cart they joined, so a new cart starts without them.
    const participant = source.cart && lineItem.participant;
    return { ...dish, id, slug: `${dish.product.record.slug}-${id}`, participant };
  });
  const cart = source.cart ?? orders.startCart(session, restaurant);
  // The cart is changed in place, so it keeps its id and everything that isn't listed here.
  Object.assign<Order, Partial<Order>>(cart, { restaurant, delivery, lineItems: [...kept, ...copied] });
  const isMixingSupported = delivery === null && !restaurant.isOutpost;
  return { __typename: 'ReorderSuccess', cart: orderView(cart, context), isMixingSupported };
}

/**
 * The empty list is for refusals, which bring no conflicts of their own. The answer is spread
 * after it, so the real list of a ReorderConflict wins.
 */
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
