/*
 * Answers the restaurant queries by id, distance, region and words. The resolvers read the
 * restaurants from the context's world and pass what they find through restaurantView. The two
 * queries by place sort the nearest first, while the word search keeps the order of the world's
 * list.
 */
import type { ApiContext, RootFields } from '../order-api/types.ts';
import { byDistanceFrom, distanceInMiles, type Position } from './distanceInMiles.ts';
import { findRestaurant } from './findRestaurant.ts';
import type { Restaurant } from './restaurant.ts';
import { restaurantView } from './restaurantView.ts';

interface Region {
  topLeftLat: number;
  topLeftLng: number;
  bottomRightLat: number;
  bottomRightLng: number;
  sortByLat?: number | null;
  sortByLng?: number | null;
}

/** The restaurants in a region. Callers name any two opposite corners. By default, the middle comes first. */
export function inRegion(region: Region, restaurants: readonly Restaurant[]): readonly Restaurant[] {
  const { topLeftLat, topLeftLng, bottomRightLat, bottomRightLng } = region;
  // Taking the smaller and the larger bound makes the order of the corners irrelevant. Western
  // longitudes are negative, so -74.03 is the lower bound and -73.94 the upper. Both edges count
  // as inside.
  const isBetween = (value: number, a: number, b: number) => Math.min(a, b) <= value && value <= Math.max(a, b);
  // Each coordinate falls back to the middle on its own, and a sort value of 0 is kept.
  const center = {
    latitude: region.sortByLat ?? (topLeftLat + bottomRightLat) / 2,
    longitude: region.sortByLng ?? (topLeftLng + bottomRightLng) / 2,
  };
  return restaurants
    .filter(({ latitude }) => isBetween(latitude, topLeftLat, bottomRightLat))
    .filter(({ longitude }) => isBetween(longitude, topLeftLng, bottomRightLng))
    .toSorted(byDistanceFrom(center));
}

/** Each word must begin a word of the name or the address: "brook ful" finds Fulton Street, Brooklyn. */
function byWords(query: string, restaurants: readonly Restaurant[]): readonly Restaurant[] {
  // Splits at anything but letters and digits of any script: "31-22 30th" gives "31", "22" and
  // "30th".
  const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
  const wanted = wordsOf(query);
  // Without this, a query of spaces or punctuation would match every restaurant, because a test of
  // all words holds for an empty list.
  if (wanted.length === 0) return [];
  return restaurants.filter(({ name, address, city, state, zipCode }) => {
    const words = wordsOf([name, address, city, state, zipCode].join(' '));
    return wanted.every((start) => words.some((word) => word.startsWith(start)));
  });
}

const views = (restaurants: readonly Restaurant[], context: ApiContext) =>
  restaurants.map((restaurant) => restaurantView(restaurant, context));

export const searchFields: RootFields = {
  restaurant({ id }: { id: string }, context) {
    const restaurant = findRestaurant(context.world.restaurants, id);
    return restaurant ? restaurantView(restaurant, context) : null;
  },

  restaurantsByLocation({ radius, ...position }: Position & { radius: number }, context) {
    // The radius is in miles, and its edge counts as inside.
    const near = context.world.restaurants.filter((restaurant) => distanceInMiles(position, restaurant) <= radius);
    return views(near.toSorted(byDistanceFrom(position)), context);
  },

  restaurantsByRegion: (region: Region, context) => views(inRegion(region, context.world.restaurants), context),

  searchRestaurants: ({ query }: { query: string }, context) =>
    views(byWords(query, context.world.restaurants), context),
};
