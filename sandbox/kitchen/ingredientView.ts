/*
 * Converts a menu ingredient into the order API's shape and works out its allergen and diet marks.
 * Plain values are filled in at once, while the picture and the marks are functions that do their
 * work when called. The marks take their ids from the order of keys in `dietOf`.
 */
import type { ApiContext } from '../order-api/types.ts';
import type { MenuIngredient } from './menuTypes.ts';
import { pictureAddress } from './pictureAddress.ts';
import type { Allergen } from './types.ts';

/** The order API's `Ingredient`; all amounts are those of one portion. */
export function ingredientView({ ingredientId, baseIngredientId, ingredient }: MenuIngredient, context: ApiContext) {
  return {
    __typename: 'Ingredient',
    ...ingredient.nutrition,
    id: ingredientId,
    mdmId: baseIngredientId,
    name: ingredient.name,
    kind: ingredient.kind,
    isGrain: ingredient.isGrain ?? false,
    isMixable: ingredient.isMixable ?? false,
    isWarmBase: ingredient.isWarmBase ?? false,
    servingMeasure: ingredient.serving.measure,
    servingUnitOfMeasure: ingredient.serving.unit,
    caloriesFromFat: Math.round(ingredient.nutrition.totalFatG * 9),
    co2eKg: ingredient.co2eKg,
    availableDate: null,
    expirationDate: null,
    asset: () => pictureAddress(context, 'ingredient', ingredient.slug),
    allergenProperties: () => dietaryMarks(ingredient.allergens).allergenProperties,
    dietaryProperties: () => dietaryMarks(ingredient.allergens).dietaryProperties,
  };
}

/** The order API has no diet without eggs or sesame, so these two are allergens only. */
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
/**
 * The key order fixes the ids, from 11 for CRUSTACEAN_SHELLFISH to 20 for WHEAT. A new key in the
 * middle would shift those after it.
 */
const allergens = Object.keys(dietOf) as Allergen[];
/**
 * FISH and NUTS each occur twice, and the set keeps the first place of each, so ids run from 31
 * for FISH to 36 for GLUTEN.
 */
const diets = [...new Set(Object.values(dietOf))].filter((diet) => diet !== null);

/** The allergens and the diets by which the order API marks a dish. */
export function dietaryMarks(contained: readonly Allergen[]) {
  // Eggs and sesame put null in this set, which matches no name in `diets`.
  const avoided = new Set(contained.map((allergen) => dietOf[allergen]));
  // Ids are given before the filter, so a name has the same id in every dish: WHEAT alone gives 20
  // and GLUTEN 36.
  const marks = (names: readonly string[], isMarked: (name: string) => boolean, firstId: number) =>
    names.map((name, index) => ({ id: String(firstId + index), name })).filter(({ name }) => isMarked(name));
  return {
    allergenProperties: marks(allergens, (name) => contained.includes(name as Allergen), 11),
    dietaryProperties: marks(diets, (name) => avoided.has(name), 31),
  };
}
