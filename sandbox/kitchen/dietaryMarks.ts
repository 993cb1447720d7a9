import type { Allergen } from './types.ts';

/** Eggs and sesame are allergens only; no diet of the order API leaves them out. */
const dietOf: Record<Allergen, string | null> = {
  CRUSTACEAN_SHELLFISH: 'FISH',
  EGGS: null,
  FISH: 'FISH',
  MEAT: 'MEAT',
  MILK: 'DAIRY',
  PEANUTS: 'NUTS',
  SESAME: null,
  SOYBEANS: 'SOY',
  TREE_NUTS: 'NUTS',
  WHEAT: 'GLUTEN',
};
const allergens = Object.keys(dietOf) as Allergen[];
const diets = [...new Set(Object.values(dietOf))].filter((diet) => diet !== null);

/** Both ways in which the order API marks what is in a dish. */
export function dietaryMarks(contained: readonly Allergen[]) {
  const avoided = new Set(contained.map((allergen) => dietOf[allergen]));
  const marks = (names: readonly string[], isMarked: (name: string) => boolean, firstId: number) =>
    names.map((name, index) => ({ id: String(firstId + index), name })).filter(({ name }) => isMarked(name));
  return {
    allergenProperties: marks(allergens, (name) => contained.includes(name as Allergen), 11),
    dietaryProperties: marks(diets, (name) => avoided.has(name), 31),
  };
}
