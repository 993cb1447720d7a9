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
 * Pairs each added ingredient with a removed one of the same kind, as a substitution; the others stay additions and
 * removals. One removed ingredient may be replaced by several.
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
