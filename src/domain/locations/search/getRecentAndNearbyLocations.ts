import type { Client } from 'urql';

import type { LocationLists, LocationResult } from '../LocationResult';
import type { Position } from '../Position';
import { getRecentLocations } from './getRecentLocations';
import { readCurrentPosition } from './readCurrentPosition';
import { searchLocationsByCurrentPosition } from './searchRestaurants';

interface Opening {
  client: Client;
  shouldRequestLocationPermission?: boolean;
}

export interface NearbyLocations {
  /** Missing when the device doesn't tell. */
  currentPosition?: Position;
  nearbyLocations: LocationLists;
}

export interface RecentAndNearbyLocations extends NearbyLocations {
  recentLocations: LocationResult[];
}

export async function getNearbyLocations({
  client,
  shouldRequestLocationPermission: mayAsk = false,
}: Opening): Promise<NearbyLocations> {
  const currentPosition = await readCurrentPosition({ mayAsk }).catch(() => undefined);
  return { currentPosition, nearbyLocations: await searchLocationsByCurrentPosition(client, currentPosition) };
}

/** For a customer only: a guest has no orders. */
export async function getRecentAndNearbyLocations(opening: Opening): Promise<RecentAndNearbyLocations> {
  const [recentLocations, nearby] = await Promise.all([
    getRecentLocations(opening.client),
    getNearbyLocations(opening),
  ]);
  return { ...nearby, recentLocations };
}
