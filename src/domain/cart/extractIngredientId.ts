import type { IngredientModificationInput } from '@/order-api/schemaTypes.generated';

/** A change of a dish that names an ingredient, or the ingredient itself. */
export interface IngredientRecord {
  ingredientId?: string | null;
  id?: string | null;
}

export function extractIngredientId({ ingredientId, id }: IngredientRecord): IngredientModificationInput {
  return { ingredientId: ingredientId ?? id ?? '' };
}
