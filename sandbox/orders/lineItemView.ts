/*
 * Turns a dish in a cart or placed order into what the app shows of it. The recipe and the guest's
 * changes are first combined into portions, from which ingredients, calories and dressing mode
 * follow. The order matters as well: its delivery affects the price and, like an outpost
 * restaurant, rules out mixed dressing. Costly parts are functions, which do their work only when
 * called.
 */
import { ingredientView } from '../kitchen/ingredientView.ts';
import type { MenuIngredient, Modification } from '../kitchen/menuTypes.ts';
import { dishContents, productView } from '../kitchen/productView.ts';
import type { ApiContext } from '../order-api/types.ts';
import { findRestaurant } from '../restaurants/findRestaurant.ts';
import { addedTo, dishPortions, removedFrom } from './dishPortions.ts';
import { dishPrice } from './dishPrice.ts';
import type { LineItem, MixedDressing, Order } from './order.ts';

const isDressing = ({ ingredient }: MenuIngredient) => ingredient.kind === 'DRESSING';

/** In a delivered salad, tossed leaves would wilt, so the kitchen always puts the dressing beside it. */
function mixedDressingsOf({ mixedDressings }: LineItem, { delivery, restaurant }: Order): readonly MixedDressing[] {
  // The stored choice stays on the line item and is only hidden here. All readers in this module
  // go through this function, so mode, calories and details agree.
  return delivery || restaurant.isOutpost ? [] : mixedDressings;
}

/**
 * The order of the checks matters. A dressing that the guest added to a plain dish gives
 * ON_THE_SIDE; REMOVED needs a recipe with dressing of which no portion is left. NOT_DRESSABLE
 * means that neither recipe nor portions have any.
 */
function dressingMode(lineItem: LineItem, order: Order, portions: readonly MenuIngredient[]): string {
  if (mixedDressingsOf(lineItem, order).length > 0) return 'MIXED';
  if (portions.some(isDressing)) return 'ON_THE_SIDE';
  return lineItem.product.recipe.some(isDressing) ? 'REMOVED' : 'NOT_DRESSABLE';
}

const portionsOf = { LIGHT: 1, MEDIUM: 2, HEAVY: 3 };

function calories(lineItem: LineItem, order: Order, portions: readonly MenuIngredient[]): number {
  // The portions already hold the dressing once, so only the extra ones are added: HEAVY adds two,
  // LIGHT none. A mixed dressing that is no longer among the portions adds nothing.
  const moreDressing = mixedDressingsOf(lineItem, order).flatMap(({ ingredientId, weight }) => {
    const dressing = portions.find((portion) => portion.ingredientId === ingredientId);
    return dressing ? Array<MenuIngredient>(portionsOf[weight] - 1).fill(dressing) : [];
  });
  return Math.round(dishContents(lineItem.product.record, [...portions, ...moreDressing]).nutrition.calories);
}

/** A dish's changes for the app, one entry a portion. A swap is a removal, with the new portion as its child. */
function selectedModifiers({ id, changes }: LineItem, context: ApiContext) {
  const { substitutions, additions, removals } = changes;
  // The name contains the change's position in its list, which keeps ids apart within a dish. They
  // hold only as long as the changes keep their order.
  const modifier = (name: string, modifierType: string, cost: number, modification: Modification) => ({
    id: `${id}-${name}`,
    modifierType,
    cost,
    parentId: null as string | null,
    ingredient: ingredientView(modification, context),
  });
  // An addition counts as INCLUDED as soon as it costs less than its usual additionCost, so 50
  // instead of 150 is enough. If both are 0, it is an ADDITION.
  return [
    ...substitutions.flatMap(({ added, removed }, index) => {
      // For a line item "7", the first swap gives "7-swap-0" and "7-swap-0-for", and the second
      // names the first as its parent.
      const parent = modifier(`swap-${index}`, 'REMOVAL', removed.removalCost, removed);
      const child = modifier(`swap-${index}-for`, 'SUBSTITUTION', added.substitutionCost, added);
      return [parent, { ...child, parentId: parent.id }];
    }),
    ...additions.map(({ added, cost }, index) =>
      modifier(`add-${index}`, cost < added.additionCost ? 'INCLUDED' : 'ADDITION', cost, added),
    ),
    ...removals.map((removed, index) => modifier(`remove-${index}`, 'REMOVAL', removed.removalCost, removed)),
  ];
}

/** The order API's `LineItem`: a dish with the guest's changes, in a cart or in a placed order. */
export function lineItemView(lineItem: LineItem, order: Order, context: ApiContext) {
  const { id, slug, product, quantity, customName, changes, participant } = lineItem;
  const { session, world } = context;
  const added = addedTo(changes);
  const removed = removedFrom(changes);
  const portions = dishPortions(product, changes);
  const price = dishPrice(product, changes, order.delivery !== null);
  const ingredients = (some: readonly MenuIngredient[]) => () => some.map((one) => ingredientView(one, context));
  // The name comes from the group order's participant, then from the customer who placed the
  // order, then from the caller. For a cart without any of these it is empty.
  return {
    __typename: 'LineItem',
    id,
    slug,
    quantity,
    customName,
    customerName: participant?.name ?? (order.placement?.customer ?? session.customer)?.firstName ?? '',
    orderParticipant: participant,
    cost: price * quantity,
    perItemCost: price,
    calories: () => calories(lineItem, order, portions),
    favorited: world.orders.isFavorite(session, lineItem),
    isCustom: added.length + removed.length > 0,
    product: productView(product, context),
    ingredients: ingredients(portions),
    addedIngredients: ingredients(added),
    removedIngredients: ingredients(removed),
    // Both field names give the same list.
    selectedModifiers: () => selectedModifiers(lineItem, context),
    modifiers: () => selectedModifiers(lineItem, context),
    mixedDressingDetails: mixedDressingsOf(lineItem, order),
    dressingMode: dressingMode(lineItem, order, portions),
    canReorderAtRestaurant: ({ restaurantId }: { restaurantId: number }) => {
      const menu = findRestaurant(world.restaurants, String(restaurantId))?.menu;
      // The app sends 0 while it doesn't know a restaurant yet.
      if (!menu) return restaurantId === 0;
      const dishes = menu.flatMap(({ products }) => products);
      // Dishes are compared by baseProductId, not by the id that the menu's product has. A dish
      // that is out of stock doesn't count.
      return dishes.some((dish) => dish.baseProductId === product.baseProductId && !dish.outOfStock);
    },
  };
}
