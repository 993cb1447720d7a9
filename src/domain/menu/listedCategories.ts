import { slugify } from '@/common/text/text';

/** The menu scrolls to this target for dishes that the customer had before. No category has this name. */
export const ORDER_AGAIN_TARGET_ID = 'order-again';

interface Category {
  id: string;
  name: string;
  products: readonly unknown[];
}

export type Listed<MenuCategory extends Category> = MenuCategory & {
  /** The name that links and the menu's scrolling use. It is unique. */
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
      // Two categories may have the same name. With the id, a link works when the other one is sold out, too.
      const slug = taken.has(name) ? `${name}-${category.id}` : name;
      taken.add(slug);
      return { ...category, slug };
    });
}

/** A category's id and the text of its badge, such as "12-New". */
const badgePattern = /^(\d+)-([A-Za-z0-9 ]+)$/;

/** Reads the badges, by category id. Editors type them by hand, so invalid ones are left out. */
export function getCategoriesBadges(lines: unknown): Record<string, string> {
  const texts = Array.isArray(lines) ? lines.filter((line) => typeof line === 'string') : [];
  const badges = texts.flatMap((text) => {
    const [, categoryId, badge] = badgePattern.exec(text) ?? [];
    return categoryId && badge ? [[categoryId, badge] as const] : [];
  });
  return Object.fromEntries(badges);
}
