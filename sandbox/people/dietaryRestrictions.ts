import { dietaryMarks } from '../kitchen/ingredientView.ts';
import type { Allergen } from '../kitchen/types.ts';

const allergens: readonly Allergen[] = [
  'CRUSTACEAN_SHELLFISH',
  'EGGS',
  'FISH',
  'MEAT',
  'MILK',
  'PEANUTS',
  'SESAME',
  'SOYBEANS',
  'TREE_NUTS',
  'WHEAT',
];

/** Dishes and customers speak of the same diets. */
export function restrictionsOf(avoided: readonly Allergen[]): string[] {
  return dietaryMarks(avoided).dietaryProperties.map(({ name }) => name);
}

/** The allergens behind the chosen restrictions, and the known ones that no restriction speaks of. */
export function withRestrictions(known: readonly Allergen[], chosen: readonly string[]): Allergen[] {
  return allergens.filter((allergen) => {
    const [restriction] = restrictionsOf([allergen]);
    return restriction ? chosen.includes(restriction) : known.includes(allergen);
  });
}
