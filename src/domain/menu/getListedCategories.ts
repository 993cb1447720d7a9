import { slugify } from '@/common/text/slugify';

import { ORDER_AGAIN_TARGET_ID } from './ORDER_AGAIN_TARGET_ID';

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
