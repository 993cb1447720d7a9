import { getProductIngredientsList, type NamedIngredient } from './getProductIngredientsList';

export type IngredientChanges = {
  addedIngredients?: readonly NamedIngredient[];
  removedIngredients?: readonly NamedIngredient[];
  /** Stands before its list; an empty one leaves the bare list. */
  addedIngredientsLabel?: string;
  removedIngredientsLabel?: string;
  shouldCapitalizeFirstIngredient?: boolean;
};

/** What a guest changed in a dish, such as "Add: Avocado". A line without ingredients is empty. */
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
