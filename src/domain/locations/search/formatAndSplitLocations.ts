import type { FoundRestaurantFragment } from '../documents/RestaurantSearch.generated';
import type { LocationLists, LocationResult } from '../LocationResult';
import type { Position } from '../Position';
import { getDistanceInMiles } from '../rules/getDistanceInMiles';
import { describeRestaurant } from './describeRestaurant';

function describeFound(restaurant: FoundRestaurantFragment): LocationResult {
  return {
    ...describeRestaurant(restaurant),
    showWarningDialog: restaurant.showWarningDialog ?? false,
    warningDialogTitle: restaurant.warningDialogTitle || undefined,
    warningDialogDescription: restaurant.warningDialogDescription || undefined,
    warningDialogTimeout: restaurant.warningDialogTimeout ?? 0,
  };
}

function getDistance({ lat, lng }: LocationResult, origin: Position): string | undefined {
  if (lat === undefined || lng === undefined) return undefined;
  return getDistanceInMiles(origin, { latitude: lat, longitude: lng }).toFixed(2);
}

/** What a search found, as the views show it; with an origin, the nearest first. */
export function formatAndSplitLocations(
  restaurants: readonly (FoundRestaurantFragment | null)[],
  origin?: Position,
): LocationLists {
  let locations = restaurants.filter((restaurant) => restaurant !== null).map(describeFound);
  if (origin) {
    locations = locations
      .map((location) => ({ ...location, distance: getDistance(location, origin) }))
      // A restaurant whose position is not known comes first.
      .sort((one, other) => Number(one.distance ?? 0) - Number(other.distance ?? 0));
  }
  return {
    pickup: locations.filter(({ isOutpost }) => !isOutpost),
    outpost: locations.filter(({ isOutpost }) => isOutpost),
  };
}
