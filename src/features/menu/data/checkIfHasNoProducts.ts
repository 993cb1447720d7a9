import type { RestaurantData } from './RestaurantData';

/** Whether there is no menu, or an empty one. */
export function checkIfHasNoProducts(restaurant: RestaurantData | undefined): boolean {
  return !restaurant?.menu.categories.some(({ products }) => products.length > 0);
}
