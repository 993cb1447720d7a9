import { slugify } from '@/common/text/text';

/** Where a menu scrolls for the dishes that the customer had before. No category goes by this name. */
export const ORDER_AGAIN_TARGET_ID = 'order-again';

interface Category {
  id: string;
  name: string;
  products: readonly unknown[];
}

export type Listed<MenuCategory extends Category> = MenuCategory & {
  /** Where the menu scrolls for it, and how links name it: each has its own. */
  slug: string;
};

/** The categories that have something to sell. */
export function getListedCategories<MenuCategory extends Category>(
  categories: readonly MenuCategory[],
): Listed<MenuCategory>[] {
  const taken = new Set([ORDER_AGAIN_TARGET_ID, '']);
  return categories
    .filter(({ products }) => products.length > 0)
    .map((category) => {
      const name = slugify(category.name);
      // The id keeps a link working when the category that took the plain name is sold out.
      const slug = taken.has(name) ? `${name}-${category.id}` : name;
      taken.add(slug);
      return { ...category, slug };
    });
}

/** A category's id and the text of its badge, such as "12-New". */
const badgePattern = /^(\d+)-([A-Za-z0-9 ]+)$/;

/** The badges by category id. Editors type them by hand: what doesn't read as one is left out. */
export function getCategoriesBadges(lines: unknown): Record<string, string> {
  const texts = Array.isArray(lines) ? lines.filter((line) => typeof line === 'string') : [];
  const badges = texts.flatMap((text) => {
    const [, categoryId, badge] = badgePattern.exec(text) ?? [];
    return categoryId && badge ? [[categoryId, badge] as const] : [];
  });
  return Object.fromEntries(badges);
}
