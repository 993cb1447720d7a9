import { type DishKind, type GroupName, groupRules } from './groupRules.ts';
import { menuIngredient } from './menuIngredients.ts';
import type { MenuIngredient } from './menuTypes.ts';
import type { IngredientKind, IngredientRecord, ProductRecord } from './types.ts';

/** Null for what is sold as it is. A bowl's recipe begins with its base, a plate's with its main. */
export function dishKind(record: ProductRecord): DishKind | null {
  if (!record.isModifiable) return null;
  if (record.customType) return record.customType === 'BOWL' ? 'custom-bowl' : 'custom-plate';
  if (record.isSalad) return 'salad';
  const [first] = record.ingredients;
  return first && menuIngredient(first, 'whole').ingredient.kind === 'BASE' ? 'warm-bowl' : 'plate';
}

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
