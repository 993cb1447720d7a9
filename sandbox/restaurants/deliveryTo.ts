import { byDistanceFrom, distanceInMiles, type Position } from './distanceInMiles.ts';
import type { Restaurant } from './restaurant.ts';

/** The nearest restaurant whose couriers reach the place. A restaurant that takes no orders sends no courier. */
export function deliveryTo(place: Position, restaurants: readonly Restaurant[]): Restaurant | undefined {
  return restaurants
    .filter(({ delivery, closedReason }) => delivery !== null && closedReason === null)
    .filter((restaurant) => distanceInMiles(place, restaurant) <= (restaurant.delivery?.radiusMiles ?? 0))
    .toSorted(byDistanceFrom(place))[0];
}
