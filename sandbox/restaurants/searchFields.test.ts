/*
 * Checks that inRegion finds the same restaurants whichever pair of opposite corners the caller
 * names, and sorts them by distance from a given point.
 */
import { openRestaurants } from './openRestaurants.ts';
import { inRegion } from './searchFields.ts';

const manhattan = { north: 40.88, south: 40.7, west: -74.03, east: -73.94 };
/**
 * This point replaces the region's middle, so Gramercy has to come first.
 */
const nearGramercy = { sortByLat: 40.736, sortByLng: -73.985 };

test.each([
  ['north-west and south-east', manhattan.north, manhattan.west, manhattan.south, manhattan.east],
  ['north-east and south-west', manhattan.north, manhattan.east, manhattan.south, manhattan.west],
])('a region between its %s corners', (_, topLeftLat, topLeftLng, bottomRightLat, bottomRightLng) => {
  const region = { topLeftLat, topLeftLng, bottomRightLat, bottomRightLng, ...nearGramercy };
  const found = inRegion(region, openRestaurants()).map(({ slug }) => slug);
  expect(found).toEqual(['gramercy', 'hudson-square', 'lantern-building', 'upper-west-side']);
});
