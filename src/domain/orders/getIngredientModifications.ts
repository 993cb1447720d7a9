import type { IngredientKind } from '@/order-api/schemaTypes.generated';

interface ChangedIngredient {
  id: string;
  kind?: IngredientKind | null;
}

interface Modifications<Added, Removed> {
  addedIngredients: readonly Added[];
  removedIngredients: readonly Removed[];
}

/**
 * Reads what was put on a dish in place of an ingredient of the same kind as a substitution, and leaves the rest as
 * additions and removals. One ingredient may make room for several.
 */
export function getIngredientModifications<Added extends ChangedIngredient, Removed extends ChangedIngredient>({
  addedIngredients,
  removedIngredients,
}: Modifications<Added, Removed>) {
  const substitutions = addedIngredients.flatMap((added) => {
    const removed = removedIngredients.find(({ kind }) => kind && kind === added.kind);
    return removed ? [{ addedIngredientId: added.id, removedIngredientId: removed.id }] : [];
  });
  return {
    substitutions,
    filteredAddedIngredients: addedIngredients.filter(
      ({ id }) => !substitutions.some(({ addedIngredientId }) => addedIngredientId === id),
    ),
    filteredRemovedIngredients: removedIngredients.filter(
      ({ id }) => !substitutions.some(({ removedIngredientId }) => removedIngredientId === id),
    ),
  };
}
