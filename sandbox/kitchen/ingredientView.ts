import type { ApiContext } from '../order-api/types.ts';
import { dietaryMarks } from './dietaryMarks.ts';
import type { MenuIngredient } from './menuTypes.ts';
import { pictureAddress } from './pictureAddress.ts';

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
