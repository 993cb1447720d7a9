/*
 * Adds up nutrition and allergens over portions, starting from the record's own values, which
 * therefore count on top of any portions.
 */
import type { MenuIngredient } from './menuTypes.ts';
import type { Allergen, Nutrition, ProductRecord } from './types.ts';

const nothing: Nutrition = {
  calories: 0,
  totalFatG: 0,
  saturatedFatG: 0,
  transFatG: 0,
  cholesterolMg: 0,
  sodiumMg: 0,
  totalCarbsG: 0,
  dietaryFiberG: 0,
  sugarsG: 0,
  proteinG: 0,
};
const facts = Object.keys(nothing) as (keyof Nutrition)[];

/** The sum of a dish's portions, or what its record says when it lists none. */
export function dishContents(record: ProductRecord, portions: readonly MenuIngredient[]) {
  // The copy matters: the loop below adds in place and would otherwise change `nothing` or the
  // record for later calls.
  const nutrition = { ...(record.nutrition ?? nothing) };
  const allergens = new Set<Allergen>(record.allergens);
  for (const { ingredient } of portions) {
    for (const fact of facts) nutrition[fact] += ingredient.nutrition[fact];
    for (const allergen of ingredient.allergens) allergens.add(allergen);
  }
  // Rounding once after the sum removes floating-point remainders: 0.1 + 0.2 becomes 0.3 again.
  for (const fact of facts) nutrition[fact] = Math.round(nutrition[fact] * 10) / 10;
  nutrition.calories = Math.round(nutrition.calories);
  return { nutrition, allergens: [...allergens] };
}
