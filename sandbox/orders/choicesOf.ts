import type { MenuProduct, Modification, ModifierGroup } from '../kitchen/menuTypes.ts';

export interface Choice {
  group: ModifierGroup;
  modification: Modification;
}

/** The choices of a dish, each under every id that the app may know it by; paid twins lead to the plain choice. */
export function choicesOf(product: MenuProduct): ReadonlyMap<string, Choice> {
  const choices = new Map<string, Choice>();
  for (const group of product.modifierGroups('v1')) {
    for (const modification of group.modifications) {
      const { id, ingredientId, baseIngredientId } = modification;
      for (const name of [id, ingredientId, baseIngredientId]) choices.set(name, { group, modification });
    }
  }
  for (const { id, ingredientId, baseIngredientId } of product.modifierGroups('v2').flatMap((g) => g.modifications)) {
    const plain = choices.get(baseIngredientId);
    if (plain) choices.set(id, plain).set(ingredientId, plain);
  }
  return choices;
}
