/*
 * Holds a changed dish against the limits of its product and the stock of the restaurant, and
 * throws at the first rule it breaks. The checks work on the portions that dishPortions leaves
 * after the changes, and that call already refuses to take out what isn't there. Their order
 * decides which reason a guest sees when several apply.
 */
import type { MenuIngredient, MenuProduct } from '../kitchen/menuTypes.ts';
import { dishPortions } from './dishPortions.ts';
import type { Changes, MixedDressing } from './order.ts';
import { refuseIf } from './refused.ts';

function checkGroups(product: MenuProduct, portions: readonly MenuIngredient[]): void {
  for (const group of product.modifierGroups('v1')) {
    const { displayName, minAggregateQuantity: min, maxAggregateQuantity: max, allowMultipleQuantity } = group;
    const choices = new Set(group.modifications.map(({ ingredientId }) => ingredientId));
    // One entry a portion, so a double portion counts twice towards both limits.
    const chosen = portions.map(({ ingredientId }) => ingredientId).filter((id) => choices.has(id));
    refuseIf(chosen.length > max, 'MaxModificationsExceeded', `This dish takes at most ${max} ${displayName}.`);
    refuseIf(
      chosen.length < min,
      'LineItemModificationsInvalidException',
      `This dish needs at least ${min} of the ${displayName}.`,
    );
    // A set drops repeats: two portions of one choice and one of another make a set of 2 against 3
    // chosen, which is refused unless the group allows multiples.
    refuseIf(
      !allowMultipleQuantity && new Set(chosen).size < chosen.length,
      'LineItemModificationsInvalidException',
      `Each of the ${displayName} can be chosen once.`,
    );
  }
}

/** Refuses a dish that the kitchen can't make as it is asked for. */
export function checkDish(product: MenuProduct, changes: Changes, mixedDressings: readonly MixedDressing[]): void {
  const { record, maxModifications } = product;
  const portions = dishPortions(product, changes);
  // Nobody chose to go without what has run out.
  const removals = changes.removals.filter(({ outOfStock }) => !outOfStock);
  // A swap counts as one change. One addition, one swap and two removals, one of them of something
  // that has run out, make 3.
  const count = changes.additions.length + removals.length + changes.substitutions.length;
  refuseIf(product.outOfStock, 'ProductOutOfStock', `${record.name} has run out here.`);
  // A negative maximum means that there is no limit.
  refuseIf(
    maxModifications >= 0 && count > maxModifications,
    'MaxModificationsExceeded',
    `${record.name} takes at most ${maxModifications} changes.`,
  );
  checkGroups(product, portions);
  const missing = product
    .modifierGroups('v1')
    .flatMap(({ modifications }) => modifications)
    .find(({ outOfStock, ingredientId }) => outOfStock && portions.some((one) => one.ingredientId === ingredientId));
  // The message is built even when nothing is missing, hence the optional access to the name.
  refuseIf(missing !== undefined, 'ProductOutOfStock', `${missing?.ingredient.name} has run out here.`);
  // Built from the changed dish, so a dressing that was taken out can no longer be mixed in, while
  // an added one can.
  const mixable = new Set(portions.filter((one) => one.ingredient.isMixable).map((one) => one.ingredientId));
  refuseIf(
    mixedDressings.some(({ ingredientId }) => !mixable.has(ingredientId)),
    'LineItemModificationsInvalidException',
    'Only a dressing of the dish can be mixed in.',
  );
}
