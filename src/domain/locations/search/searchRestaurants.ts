import type { Client } from 'urql';

import {
  type FoundRestaurantFragment,
  LocationsSearchByGeoDocument,
  type LocationsSearchByGeoQuery,
  LocationsSearchByRegionDocument,
  type LocationsSearchByRegionQuery,
  type LocationsSearchByRegionQueryVariables,
  LocationsSearchByRestaurantNameDocument,
  type LocationsSearchByRestaurantNameQuery,
} from '../documents/RestaurantSearch.generated';
import type { LocationLists, LocationResult } from '../LocationResult';
import type { LocationSearchContext } from '../machine/LocationSearchContext';
import type { Position } from '../Position';
import { getDistanceInMiles, getSearchRadiusByPlaceType } from '../rules/distance';
import { describeRestaurant } from './describeRestaurant';

interface Search<Field extends keyof LocationSearchContext> {
  client: Client;
  context: Pick<LocationSearchContext, Field>;
}

/** Opening hours and availability change, so the cache isn't used. */
const fresh = { requestPolicy: 'network-only' } as const;

const nothing = (): LocationLists => ({ pickup: [], outpost: [] });

const NEARBY_MILES = 5;

async function askByGeo(client: Client, { latitude, longitude }: Position, radius: number) {
  const variables = { latitude, longitude, radius };
  const { data } = await client.query<LocationsSearchByGeoQuery>(LocationsSearchByGeoDocument, variables, fresh);
  return data?.restaurantsByLocation;
}

async function askByRegion(client: Client, variables: LocationsSearchByRegionQueryVariables) {
  const { data } = await client.query<LocationsSearchByRegionQuery>(LocationsSearchByRegionDocument, variables, fresh);
  if (!data?.restaurantsByRegion) throw new Error('Failed to fetch restaurant locations by region');
  return data.restaurantsByRegion;
}

/** Searches around a chosen place: within its bounds, or within the usual radius for its type. */
export async function searchByGeo({
  client,
  context: { baseLocation, baseLocationRadiusConfig },
}: Search<'baseLocation' | 'baseLocationRadiusConfig'>): Promise<LocationLists> {
  if (!baseLocation) throw new Error('Base location is required');
  const { bounds, latitude, longitude, types } = baseLocation;
  if (!bounds) {
    const radius = getSearchRadiusByPlaceType(types, baseLocationRadiusConfig);
    const restaurants = await askByGeo(client, baseLocation, radius);
    if (!restaurants) throw new Error('Failed to fetch restaurant locations by geo');
    return formatAndSplitLocations(restaurants);
  }
  // For this query, the order API expects the north-east corner as the top left one.
  const { northeast, southwest } = bounds;
  const restaurants = await askByRegion(client, {
    topLeftLat: northeast.lat,
    topLeftLng: northeast.lng,
    bottomRightLat: southwest.lat,
    bottomRightLng: southwest.lng,
    sortByLat: latitude,
    sortByLng: longitude,
  });
  return formatAndSplitLocations(restaurants);
}

/** Searches within an area of the map. */
export async function searchLocationsByRegion({
  client,
  context: { searchArea, currentPosition },
}: Search<'searchArea' | 'currentPosition'>): Promise<LocationLists> {
  if (!searchArea) return nothing();
  const { topLeft, bottomRight } = searchArea;
  const restaurants = await askByRegion(client, {
    topLeftLat: topLeft.latitude,
    topLeftLng: topLeft.longitude,
    bottomRightLat: bottomRight.latitude,
    bottomRightLng: bottomRight.longitude,
  });
  return formatAndSplitLocations(restaurants, currentPosition);
}

/** Finds the restaurants whose name matches the typed text. */
export async function searchLocationsByRestaurantName({
  client,
  context: { predictionsSearchQuery: query, currentPosition },
}: Search<'predictionsSearchQuery' | 'currentPosition'>): Promise<LocationLists> {
  if (!query) return nothing();
  const { data } = await client.query<LocationsSearchByRestaurantNameQuery>(
    LocationsSearchByRestaurantNameDocument,
    { query },
    fresh,
  );
  if (!data?.searchRestaurants) throw new Error('Failed to fetch restaurant locations by string');
  return formatAndSplitLocations(data.searchRestaurants, currentPosition);
}

/** Searches around the customer, if their position is known. */
export async function searchLocationsByCurrentPosition(client: Client, position?: Position): Promise<LocationLists> {
  if (!position) return nothing();
  return formatAndSplitLocations((await askByGeo(client, position, NEARBY_MILES)) ?? [], position);
}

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

/** Converts the found restaurants for the views. With `origin`, the nearest come first. */
export function formatAndSplitLocations(
  restaurants: readonly (FoundRestaurantFragment | null)[],
  origin?: Position,
): LocationLists {
  let locations = restaurants.filter((restaurant) => restaurant !== null).map(describeFound);
  if (origin) {
    locations = locations
      .map((location) => ({ ...location, distance: getDistance(location, origin) }))
      // A restaurant without a known position comes first.
      .sort((one, other) => Number(one.distance ?? 0) - Number(other.distance ?? 0));
  }
  return {
    pickup: locations.filter(({ isOutpost }) => !isOutpost),
    outpost: locations.filter(({ isOutpost }) => isOutpost),
  };
}
