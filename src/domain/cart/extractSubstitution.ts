/*
 * Reduces a substitution to its two ingredient ids, dropping whatever else the record carries.
 */
import type { IngredientSubstitutionInput } from '@/order-api/schemaTypes.generated';

export function extractSubstitution({
  addedIngredientId,
  removedIngredientId,
}: IngredientSubstitutionInput): IngredientSubstitutionInput {
  return { addedIngredientId, removedIngredientId };
}
