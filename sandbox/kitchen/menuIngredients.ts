import { ingredients } from './ingredients.ts';
import type { MenuIngredient } from './menuTypes.ts';
import type { IngredientRecord, Nutrition } from './types.ts';

/** One ingredient has an id for each kind of portion, since the app's cache keeps one record for each id. */
export type PortionKind = 'whole' | 'half' | 'extra';

/** The ranges don't overlap, so that an id alone tells what it names. */
const firstIds = { base: 1001, whole: 2001, half: 3001, extra: 4001 };

function halved(ingredient: IngredientRecord): IngredientRecord {
  const nutrition = Object.entries(ingredient.nutrition).map(([fact, amount]) => [fact, amount / 2]);
  return {
    ...ingredient,
    serving: { ...ingredient.serving, measure: ingredient.serving.measure / 2 },
    nutrition: Object.fromEntries(nutrition) as Nutrition,
    co2eKg: ingredient.co2eKg / 2,
    additionCost: Math.round(ingredient.additionCost / 2),
  };
}

const menuIngredients = new Map(
  ingredients.map((ingredient, index) => {
    const named = (portion: PortionKind): MenuIngredient => ({
      baseIngredientId: String(firstIds.base + index),
      ingredientId: String(firstIds[portion] + index),
      ingredient: portion === 'half' ? halved(ingredient) : ingredient,
    });
    return [ingredient.slug, { whole: named('whole'), half: named('half'), extra: named('extra') }];
  }),
);

export function menuIngredient(slug: string, portion: PortionKind): MenuIngredient {
  const known = menuIngredients.get(slug);
  if (!known) throw new Error(`There is no ingredient "${slug}".`);
  return known[portion];
}
