/*
 * Finds a restaurant by its exact id or slug; the first match wins.
 */
import type { Restaurant } from './restaurant.ts';

export function findRestaurant(restaurants: readonly Restaurant[], idOrSlug: string): Restaurant | undefined {
  return restaurants.find(({ id, slug }) => id === idOrSlug || slug === idOrSlug);
}
