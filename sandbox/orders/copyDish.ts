/*
 * Carries a line of a cart over to another restaurant and tells what gets lost on the way.
 * copyDish finds the matching product, findMissing lists the ingredients that have run out there,
 * and readRest has readDish build the dish again without them. Products and ingredients are
 * matched by their base ids.
 */
import type { MenuIngredient, MenuProduct } from '../kitchen/menuTypes.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { choicesOf } from './choicesOf.ts';
import { addedTo, dishPortions, removedFrom } from './dishPortions.ts';
import type { LineItem } from './order.ts';
import { readDish } from './readDish.ts';
import { Refused } from './refused.ts';

type Dish = ReturnType<typeof readDish>;

export interface DishCopy {
  /** As the other restaurant makes it: without what has run out there. Missing when it can't be made at all. */
  dish?: Dish;
  conflict?: { type: 'PRODUCT_UNAVAILABLE' | 'INGREDIENT_UNAVAILABLE'; missing: readonly MenuIngredient[] };
}

const nameIngredients = (portions: readonly MenuIngredient[]) =>
  portions.map(({ baseIngredientId }) => ({ ingredientId: baseIngredientId }));

/**
 * An ingredient that isn't among the choices of the product is not reported, since its stock isn't
 * known from there.
 */
function findMissing(product: MenuProduct, portions: readonly MenuIngredient[]): MenuIngredient[] {
  const choices = choicesOf(product);
  const missing = portions.filter(({ baseIngredientId }) => choices.get(baseIngredientId)?.modification.outOfStock);
  // Keyed by base id, so two portions of one ingredient are reported once.
  return [...new Map(missing.map((portion) => [portion.baseIngredientId, portion])).values()];
}

function readRest(product: MenuProduct, lineItem: LineItem, missing: readonly MenuIngredient[]): Dish | undefined {
  const isThere = ({ baseIngredientId }: MenuIngredient) =>
    !missing.some((portion) => portion.baseIngredientId === baseIngredientId);
  const { changes, quantity, customName, mixedDressings } = lineItem;
  const removed = removedFrom(changes);
  try {
    // Swaps go in as an addition and a removal, so that either half can be dropped by itself.
    // Missing recipe portions become removals, and the guest's own removals of them are left out
    // to avoid counting twice: of two missing portions, one already taken out, this names two and
    // not three.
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
    // Such as a salad without any leaves.
    if (error instanceof Refused) return undefined;
    // Any other error is a fault in the program and mustn't pass for a dish that can't be made.
    throw error;
  }
}

/** The same dish from another restaurant's kitchen. */
export function copyDish(lineItem: LineItem, { menu }: Restaurant): DishCopy {
  const { baseProductId } = lineItem.product;
  const dishes = menu.flatMap(({ products }) => products);
  // A product that has run out is passed over, so it ends in the same conflict as one that isn't
  // on the menu.
  const product = dishes.find((dish) => dish.baseProductId === baseProductId && !dish.outOfStock);
  if (!product) return { conflict: { type: 'PRODUCT_UNAVAILABLE', missing: [] } };
  const missing = findMissing(product, dishPortions(product, lineItem.changes));
  const dish = readRest(product, lineItem, missing);
  return missing.length > 0 ? { dish, conflict: { type: 'INGREDIENT_UNAVAILABLE', missing } } : { dish };
}
