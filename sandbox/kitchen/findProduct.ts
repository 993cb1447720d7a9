import type { Restaurant } from '../restaurants/restaurant.ts';
import type { MenuProduct } from './menuTypes.ts';

/** By a dish's id or slug; either one says which restaurant cooks it. */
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
