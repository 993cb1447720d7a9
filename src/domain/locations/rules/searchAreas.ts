import { LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES } from '../machine/constants';
import type { Bounds, Position, SearchArea } from '../Position';
import { getRadiusFromBounds } from './getRadiusFromBounds';

/** One factor for both directions: away from the equator, a square becomes narrower than it is high. */
export const MILE_IN_DEGREES = 0.01153;

/** A place of a few streets would find hardly any restaurant: its bounds give way to a larger square. */
export function expandBoundsToMinimumRadius({
  bounds,
  centerLat,
  centerLng,
}: {
  bounds: Bounds;
  centerLat: number;
  centerLng: number;
}): Bounds {
  const radius = LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES;
  if (getRadiusFromBounds(centerLat, centerLng, bounds) >= radius) return bounds;
  const reach = radius * MILE_IN_DEGREES;
  return {
    southwest: { lat: centerLat - reach, lng: centerLng - reach },
    northeast: { lat: centerLat + reach, lng: centerLng + reach },
  };
}

/** The square around a position, from its north-west to its south-east corner. */
export function getSearchAreaBasedOnCurrentPosition({
  currentPositionCoordinates: { latitude, longitude },
  radiusInMiles = 5,
}: {
  currentPositionCoordinates: Position;
  radiusInMiles?: number;
}): SearchArea {
  const reach = radiusInMiles * MILE_IN_DEGREES;
  return {
    topLeft: { latitude: latitude + reach, longitude: longitude - reach },
    bottomRight: { latitude: latitude - reach, longitude: longitude + reach },
  };
}
