import { baseProductId } from './baseProductId.ts';
import { dishKind } from './dishKind.ts';
import { groupRules, maxModifications, signatureRule } from './groupRules.ts';
import type { Kitchen } from './kitchen.ts';
import type { MenuProduct, ModifierGroup, ModifierGroupVersion } from './menuTypes.ts';
import { modifierGroups } from './modifierGroups.ts';
import { recipeOf } from './recipe.ts';
import type { ProductRecord } from './types.ts';

/** Delivered dishes cost a little more. */
const deliveryPercent = 110;

/** Menus show prices that end in 0 or 5. */
function priced(cents: number, percent: number): number {
  return Math.round((cents * percent) / 500) * 5;
}

export function menuProduct(record: ProductRecord, kitchen: Kitchen, categoryId: string): MenuProduct {
  const id = `${kitchen.restaurantId}${baseProductId(record)}`;
  const kind = dishKind(record);
  const recipe = recipeOf(record);
  const price = priced(record.price, kitchen.pricePercent);
  const isOutOfStock = (slug: string) => kitchen.outOfStock.includes(slug);
  // Most menus are read without their groups, and a dish has some hundred choices.
  const groups = new Map<ModifierGroupVersion, readonly ModifierGroup[]>();
  return {
    id,
    slug: `${record.slug}-${kitchen.restaurantId}`,
    baseProductId: baseProductId(record),
    restaurantId: kitchen.restaurantId,
    categoryId,
    record,
    recipe,
    price,
    deliveryPrice: priced(price, deliveryPercent),
    // Nobody can leave something out of a dish that is sold as it is, nor what makes it the dish that it is.
    outOfStock: [record.slug, record.signature ?? '', ...(kind ? [] : record.ingredients)].some(isOutOfStock),
    maxModifications: kind ? maxModifications[kind] : -1,
    modifierGroups(version) {
      if (!kind) return [];
      const known = groups.get(version);
      if (known) return known;
      const { signature } = record;
      const rules = signature ? [signatureRule, ...groupRules[kind]] : groupRules[kind];
      const opened = modifierGroups({ productId: id, rules, recipe, signature, isOutOfStock }, version);
      groups.set(version, opened);
      return opened;
    },
  };
}
