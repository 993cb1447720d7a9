import { IngredientKind } from '@/order-api/schemaTypes.generated';

import { getIngredientModifications } from './getIngredientModifications';

interface Ingredient {
  id: string;
  kind: IngredientKind;
}

const rice = { id: 'rice', kind: IngredientKind.Base };
const kale = { id: 'kale', kind: IngredientKind.Base };
const feta = { id: 'feta', kind: IngredientKind.Topping };
const pesto = { id: 'pesto', kind: IngredientKind.Dressing };
const tahini = { id: 'tahini', kind: IngredientKind.Dressing };
const caesar = { id: 'caesar', kind: IngredientKind.Dressing };

it.each<
  [added: Ingredient[], removed: Ingredient[], pairs: string[], restAdded: Ingredient[], restRemoved: Ingredient[]]
>([
  [[feta], [rice], [], [feta], [rice]],
  [[feta, kale], [rice], ['kale for rice'], [feta], []],
  [[feta], [rice, kale], [], [feta], [rice, kale]],
  [[pesto, tahini], [caesar, rice], ['pesto for caesar', 'tahini for caesar'], [], [rice]],
])('pairs what was added with what it replaced: %#', (added, removed, pairs, restAdded, restRemoved) => {
  const modifications = getIngredientModifications({ addedIngredients: added, removedIngredients: removed });
  const { substitutions, filteredAddedIngredients, filteredRemovedIngredients } = modifications;
  expect(substitutions.map((pair) => `${pair.addedIngredientId} for ${pair.removedIngredientId}`)).toEqual(pairs);
  expect(filteredAddedIngredients).toEqual(restAdded);
  expect(filteredRemovedIngredients).toEqual(restRemoved);
});
