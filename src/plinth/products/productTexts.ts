import { capitalizeFirstLetter } from '@/common/text/text';

export type NamedIngredient = { name?: string | null; kind?: string | null };

/**
 * Lists ingredients, such as "2 Avocado, tomato": each name once, in lower case, in the order of their first
 * occurrence. A whole base has two entries, as it is two halves, but counts once.
 */
export function getProductIngredientsList(ingredients: readonly NamedIngredient[], capitalizeFirst = true): string {
  const counts = new Map<string, number>();
  for (const { name, kind } of ingredients) {
    const key = name?.toLowerCase() ?? '';
    counts.set(key, kind === 'BASE' ? 1 : (counts.get(key) ?? 0) + 1);
  }
  return [...counts]
    .map(([name, count], index) => {
      const shownName = capitalizeFirst && index === 0 ? capitalizeFirstLetter(name) : name;
      return count > 1 ? `${count} ${shownName}` : shownName;
    })
    .join(', ');
}

export type IngredientChanges = {
  addedIngredients?: readonly NamedIngredient[];
  removedIngredients?: readonly NamedIngredient[];
  /** The word before the list. With an empty text, the list stands alone. */
  addedIngredientsLabel?: string;
  removedIngredientsLabel?: string;
  shouldCapitalizeFirstIngredient?: boolean;
};

/** The guest's changes to a dish, such as "Add: Avocado". A line without ingredients is empty. */
export function getIngredientsLines({
  addedIngredients = [],
  removedIngredients = [],
  addedIngredientsLabel = 'Add:',
  removedIngredientsLabel = 'Remove:',
  shouldCapitalizeFirstIngredient,
}: IngredientChanges) {
  const getLine = (label: string, ingredients: readonly NamedIngredient[]) => {
    if (ingredients.length === 0) return '';
    const list = getProductIngredientsList(ingredients, shouldCapitalizeFirstIngredient);
    return label ? `${label} ${list}` : list;
  };
  return {
    added: getLine(addedIngredientsLabel, addedIngredients),
    removed: getLine(removedIngredientsLabel, removedIngredients),
  };
}

/** Says what a press on a dish's heart does, for screens without their own text. */
export function getFavoriteLabel(isFavorite: boolean): string {
  return isFavorite ? 'Remove from favorites' : 'Add to favorites';
}
