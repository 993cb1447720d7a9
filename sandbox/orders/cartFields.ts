/*
 * Answers the cart query and the mutations that add, edit and remove a dish, and offers extras
 * from the same menu. Each mutation runs as a callback inside answer, and its checks refuse by
 * throwing. The statements that change the cart come after those checks, so a refused dish leaves
 * the lines as they were. Editing and removing share findInCart, which settles whether this
 * session may touch the line. Every success returns a fresh orderView of the changed cart.
 */
import { findProduct } from '../kitchen/menuProduct.ts';
import type { MenuProduct } from '../kitchen/menuTypes.ts';
import { productView } from '../kitchen/productView.ts';
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import {
  type AskedDelivery,
  checkQuantity,
  checkRestaurant,
  checkUnlocked,
  missingFrom,
  readDelivery,
} from './cartChecks.ts';
import { checkOwner, participantOf } from './groupOrders.ts';
import type { LineItem } from './order.ts';
import { orderView } from './orderView.ts';
import { type AskedDish, readDish } from './readDish.ts';
import { answer, Refused, refuseIf } from './refused.ts';

interface AddInput extends AskedDish {
  productId: string;
  deliveryOrderDetails?: AskedDelivery | null;
}

interface EditInput extends AskedDish {
  lineItemId: string;
  productId: string;
}

/** Only an edit may name a change by its `Ingredient.id`, since that is what the app knows of a dish in the cart. */
function checkNames({ modifierGroups }: MenuProduct, { additions, removals, substitutions }: AskedDish): void {
  // Object.values takes the ids out of each change whatever its keys are called, so a swap yields
  // both its added and its removed id.
  const names = [...additions, ...removals, ...substitutions].flatMap((change) => Object.values<string>(change));
  // Both sets of groups are searched, because the paid twins in v2 have ingredient ids of their
  // own.
  const choices = [...modifierGroups('v1'), ...modifierGroups('v2')].flatMap(({ modifications }) => modifications);
  refuseIf(
    choices.some(({ ingredientId }) => names.includes(ingredientId)),
    'LineItemModificationsInvalidException',
    'A change needs the id of the modifier.',
  );
}

function addLineItemToCart({ input }: { input: AddInput }, context: ApiContext) {
  const { session, world } = context;
  const { ids, orders, restaurants } = world;
  const found = findProduct(restaurants, input.productId);
  if (!found) throw new Refused('ValidationError', 'This dish is no longer on the menu.', 'productId');
  const { restaurant, product } = found;
  const current = orders.cartOf(session);
  // Checked before the restaurants are compared, so a locked cart can't be replaced by a dish from
  // elsewhere either.
  checkUnlocked(current, context);
  checkRestaurant(restaurant);
  const asked = input.deliveryOrderDetails;
  const delivery = asked ? readDelivery(asked, restaurant, context) : null;
  checkNames(product, input);
  const dish = readDish(product, input);
  // A dish of another restaurant starts a new cart. The app asks the guest before it sends such a dish.
  const kept = current?.restaurant === restaurant ? current : undefined;
  // Dishes of a cart that is about to be replaced don't count here.
  checkQuantity({ restaurant, delivery }, [...(kept?.lineItems ?? []), dish]);

  // A new cart starts once the dish has passed every check; any earlier, a refused dish would cost
  // the guest the cart they had.
  const cart = kept ?? orders.startCart(session, restaurant);
  const id = ids.next();
  // The latest dish decides for the whole cart: one sent without delivery details sets delivery
  // back to null.
  cart.delivery = delivery;
  const participant = participantOf(cart, session);
  // The id ends the slug, so two lines of the same product can still be told apart.
  cart.lineItems.push({ ...dish, id, slug: `${product.record.slug}-${id}`, participant });
  return { __typename: 'AddLineItemToCartSuccess', cart: orderView(cart, context) };
}

/**
 * Finds a line of this session's cart and refuses it when the cart is locked or the line belongs
 * to another guest. The others come as a new array, which leaves the cart's own list untouched
 * until a caller assigns it.
 */
function findInCart(lineItemId: string, context: ApiContext) {
  const cart = context.world.orders.cartOf(context.session);
  const lineItem = cart?.lineItems.find(({ id }) => id === lineItemId);
  if (!cart || !lineItem) throw missingFrom(cart, lineItemId, context);
  checkUnlocked(cart, context);
  checkOwner(lineItem, cart, context.session);
  const others = cart.lineItems.filter((other) => other !== lineItem);
  return { cart, lineItem, others };
}

function editLineItemInCart({ input }: { input: EditInput }, context: ApiContext) {
  const { cart, lineItem, others } = findInCart(input.lineItemId, context);
  checkRestaurant(cart.restaurant);
  // A dish that has left the menu gives undefined here, which differs from the product in the cart
  // and is refused as well. Products are compared as objects, not by name.
  const product = findProduct(context.world.restaurants, input.productId)?.product;
  refuseIf(
    product !== lineItem.product,
    'ValidationError',
    'This is another dish than the one in your bag.',
    'productId',
  );
  const dish = readDish(lineItem.product, input);
  // The edited dish stands in for its old self: in a cart of three lines the check gets three, not
  // four.
  checkQuantity(cart, [...others, dish]);

  // Written into the existing line, which so keeps its place in the cart and whatever readDish
  // doesn't set.
  Object.assign<LineItem, typeof dish>(lineItem, dish);
  return { __typename: 'EditLineItemInCartSuccess', cart: orderView(cart, context) };
}

/**
 * Unlike an edit, this doesn't check the restaurant. Taking out the last dish leaves an empty
 * cart, not a missing one.
 */
function removeFromCart({ input }: { input: { lineItemId: string } }, context: ApiContext) {
  const { cart, others } = findInCart(input.lineItemId, context);
  cart.lineItems = others;
  return { __typename: 'RemoveFromCartSuccess', cart: orderView(cart, context) };
}

/** Menu categories whose dishes fit any other dish. The first is offered first. */
const upsellCategories = ['sides', 'drinks'];

function categoryUpsells({ restaurantId }: { restaurantId: string }, context: ApiContext) {
  const menu = findRestaurant(context.world.restaurants, restaurantId)?.menu ?? [];
  return upsellCategories.flatMap((slug, index) => {
    // A category is recognised by the record of one of its products, so one without products is
    // never found.
    const category = menu.find(({ products }) => products.some(({ record }) => record.category === slug));
    if (!category) return [];
    const products = category.products.filter(({ record }) => !record.isModifiable);
    // The ranking follows the place in upsellCategories, not in the result: on a menu without
    // sides, drinks come first but still rank 2.
    return {
      id: `${restaurantId}-${category.id}`,
      name: category.name,
      categoryRanking: index + 1,
      products: products.map((product) => productView(product, context)),
    };
  });
}

export const cartFields: RootFields = {
  cart: (_, context) => {
    const cart = context.world.orders.cartOf(context.session);
    return cart ? orderView(cart, context) : null;
  },
  categoryUpsells,
  addLineItemToCart: (args, context) =>
    answer('AddLineItemToCartResponseUnion', () => addLineItemToCart(args, context)),
  editLineItemInCart: (args, context) =>
    answer('EditLineItemInCartResponseUnion', () => editLineItemInCart(args, context)),
  removeFromCart: (args, context) => answer('RemoveFromCartResponseUnion', () => removeFromCart(args, context)),
};
