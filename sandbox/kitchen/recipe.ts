import { dishKind } from './dishKind.ts';
import { type GroupName, groupRules } from './groupRules.ts';
import { menuIngredient } from './menuIngredients.ts';
import type { MenuIngredient } from './menuTypes.ts';
import type { IngredientKind, IngredientRecord, ProductRecord } from './types.ts';

const groupOfKind: Record<IngredientKind, GroupName> = {
  BASE: 'bases',
  DRESSING: 'dressings',
  PREMIUM: 'premiums',
  TOPPING: 'toppings',
};

export function groupOf(ingredient: IngredientRecord): GroupName {
  return ingredient.isBread ? 'bread' : groupOfKind[ingredient.kind];
}

/** The portions of an unchanged dish. Where the base can be split, a base that stands alone fills both halves. */
export function recipeOf(record: ProductRecord): readonly MenuIngredient[] {
  const kind = dishKind(record);
  const isSplit = kind !== null && groupRules[kind].some((rule) => rule.isSplit);
  const portions = record.ingredients.map((slug) => menuIngredient(slug, 'whole'));
  if (!isSplit) return portions;
  const bases = portions.filter(({ ingredient }) => ingredient.kind === 'BASE');
  const halves = (bases.length === 1 ? [...bases, ...bases] : bases).map(({ ingredient }) =>
    menuIngredient(ingredient.slug, 'half'),
  );
  return [...halves, ...portions.filter((portion) => !bases.includes(portion))];
}
