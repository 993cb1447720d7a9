/*
 * Applies changes to the recipe of a product: removals come off first, then additions go on. A
 * swap takes part in both steps, through removedFrom and addedTo.
 */
import type { MenuIngredient, MenuProduct } from '../kitchen/menuTypes.ts';
import type { Changes } from './order.ts';
import { refuseIf } from './refused.ts';

export const addedTo = ({ substitutions, additions }: Changes): MenuIngredient[] =>
  [...substitutions, ...additions].map(({ added }) => added);

export const removedFrom = ({ substitutions, removals }: Changes): MenuIngredient[] => [
  ...substitutions.map(({ removed }) => removed),
  ...removals,
];

/** What is in the changed dish, one entry a portion. */
export function dishPortions(product: MenuProduct, changes: Changes): MenuIngredient[] {
  // A copy, since splicing the recipe itself would change the product for everybody.
  const portions = [...product.recipe];
  for (const { ingredientId, ingredient } of removedFrom(changes)) {
    // Each removal takes out one portion, so removing both portions of a double needs two entries.
    const place = portions.findIndex((portion) => portion.ingredientId === ingredientId);
    refuseIf(
      place < 0,
      'LineItemModificationsInvalidException',
      `${product.record.name} has no ${ingredient.name} to take out.`,
    );
    portions.splice(place, 1);
  }
  // Added last, so that a removal can't be met by a portion that was just added.
  return [...portions, ...addedTo(changes)];
}
