import type { MenuCategory, Restaurant } from '../restaurants/restaurant.ts';
import { groupRules, maxModifications, signatureRule } from './groupRules.ts';
import type { MenuProduct, ModifierGroup, ModifierGroupVersion } from './menuTypes.ts';
import { modifierGroups } from './modifierGroups.ts';
import { categories, products } from './products.ts';
import { dishKind, recipeOf } from './recipe.ts';
import type { ProductRecord } from './types.ts';

/** The dishes of one restaurant, and what has run out there. Dishes and ingredients are named by their slugs. */
interface Kitchen {
  restaurantId: string;
  /** Percent of the menu's usual prices. */
  pricePercent: number;
  notSold: readonly string[];
  outOfStock: readonly string[];
}

/** Delivered dishes cost 10 % more. */
const deliveryPercent = 110;

/** Menus show prices that end in 0 or 5. */
function priced(cents: number, percent: number): number {
  return Math.round((cents * percent) / 500) * 5;
}

function menuProduct(record: ProductRecord, kitchen: Kitchen, categoryId: string): MenuProduct {
  const id = `${kitchen.restaurantId}${baseProductId(record)}`;
  const kind = dishKind(record);
  const recipe = recipeOf(record);
  const price = priced(record.price, kitchen.pricePercent);
  const isOutOfStock = (slug: string) => kitchen.outOfStock.includes(slug);
  // Groups are made when they are first read: most menus are read without them, and a dish has about a hundred choices.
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
    // A dish runs out with any ingredient that the guest can't remove from it.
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

export function openMenu(kitchen: Kitchen): readonly MenuCategory[] {
  return categories.map(({ slug, name, description }, index) => {
    const id = `${kitchen.restaurantId}${index + 1}`;
    return {
      id,
      name,
      description,
      isCustom: slug === 'create-your-own',
      products: products
        .filter((record) => record.category === slug && !kitchen.notSold.includes(record.slug))
        .map((record) => menuProduct(record, kitchen, id)),
    };
  });
}

/** Finds a dish by its id or slug. Both also identify the restaurant. */
export function findProduct(
  restaurants: readonly Restaurant[],
  idOrSlug: string,
): { restaurant: Restaurant; product: MenuProduct } | undefined {
  for (const restaurant of restaurants) {
    for (const { products } of restaurant.menu) {
      const product = products.find(({ id, slug }) => id === idOrSlug || slug === idOrSlug);
      if (product) return { restaurant, product };
    }
  }
  return undefined;
}

export function baseProductId(record: ProductRecord): string {
  return String(7001 + products.indexOf(record));
}
