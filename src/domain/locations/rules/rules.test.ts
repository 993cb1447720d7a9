import type { LocationResult } from '../LocationResult';
import { getActiveLocation, getActiveRecentLocation } from '../machine/locationSearchSetup';
import {
  expandBoundsToMinimumRadius,
  getRadiusFromBounds,
  getSearchAreaBasedOnCurrentPosition,
} from '../machine/searchRegion';
import { soho } from '../testing/soho';
import { getBaseLocationRadiusConfig } from '../useLocationSearchMachine';
import { getSearchRadiusByPlaceType } from './distance';

const boundsOf = (south: number, west: number, north: number, east: number) => ({
  southwest: { lat: south, lng: west },
  northeast: { lat: north, lng: east },
});

it.each([
  [boundsOf(0, 0, 1, 0), 69.0976],
  [boundsOf(-1, -1, 1, 1), 97.7163],
  [boundsOf(0, 0, 0, 0), 0],
])('measures %j to the farthest corner', (bounds, miles) => {
  expect(getRadiusFromBounds(0, 0, bounds)).toBeCloseTo(miles, 4);
});

it('widens the bounds of a small place only', () => {
  const center = { centerLat: 40, centerLng: -74 };
  const large = boundsOf(39.5, -74.5, 40.5, -73.5);
  expect(expandBoundsToMinimumRadius({ ...center, bounds: large })).toBe(large);
  expect(expandBoundsToMinimumRadius({ ...center, bounds: boundsOf(39.9, -74.1, 40, -74) })).toEqual(
    boundsOf(39.71175, -74.28825, 40.28825, -73.71175),
  );
});

it('searches five miles around the customer', () => {
  const currentPositionCoordinates = { latitude: 40, longitude: -74 };
  expect(getSearchAreaBasedOnCurrentPosition({ currentPositionCoordinates })).toEqual({
    topLeft: { latitude: 40.05765, longitude: -74.05765 },
    bottomRight: { latitude: 39.94235, longitude: -73.94235 },
  });
});

it('searches farther around larger places, and uses only numbers from the configuration', () => {
  const config = getBaseLocationRadiusConfig({ SMALL: 8, LARGE: '50' });
  expect(config).toEqual({ SMALLEST: 3, SMALL: 8, MEDIUM: 15, LARGE: 40, XLARGE: 200 });
  const reach = (...types: string[]) => getSearchRadiusByPlaceType(types, config);
  expect([reach('political', 'neighborhood'), reach('postalCode'), reach('state'), reach()]).toEqual([3, 8, 200, 15]);
});

it('opens the chosen place when several have the same name', () => {
  const place = (id: string, more = {}): LocationResult => ({ ...soho, id, ...more });
  const lists = (pickup: LocationResult[], outpost: LocationResult[] = []) => ({ pickup, outpost });
  const choice = { restaurantSlug: 'soho' };
  const home = place('order', { isDelivery: true, addressId: 'a1' });
  const results = { locations: lists([home, place('found')]), predictionLocations: lists([], [place('named')]) };
  expect(getActiveLocation(results, choice)?.id).toBe('found');
  expect(getActiveLocation({ ...results, locations: undefined }, choice)?.id).toBe('named');
  const recent = { recentLocations: [home, place('last')], nearbyLocations: lists([], [place('near')]) };
  expect(getActiveRecentLocation(recent, choice)?.id).toBe('near');
  expect(getActiveRecentLocation({ ...recent, nearbyLocations: undefined }, choice)?.id).toBe('last');
});
