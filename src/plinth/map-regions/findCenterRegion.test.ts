/*
 * Checks the centre and zoom of a region for several places, one place and none.
 */
import { findCenterRegion } from './regions';

const market = { lat: 40.72, lng: -74.0 };
const pier = { lat: 40.74, lng: -74.02 };
/**
 * Stands for a place without a known position, which must not pull the centre away.
 */
const unknown = { lat: 0, lng: 0 };

// The width decides here, as the tall map would allow a higher zoom.
it('shows all places whose position is known, as large as the map allows', () => {
  const region = findCenterRegion([market, unknown, pier], { width: 512, height: 2000 });
  expect(region.lat).toBeCloseTo(40.73);
  expect(region.lng).toBeCloseTo(-74.01);
  // At level 0, the map shows the whole world, 360 degrees. Here it shows 0.02 degrees.
  expect(region.zoom).toBeCloseTo(Math.log2(360 / 0.02));
});

it.each([
  ['one place', [market], { width: 300, height: 200 }, { ...market, zoom: 17 }],
  ['a map that is not laid out', [market], { width: 0, height: 0 }, market],
  ['no known place', [unknown], { width: 300, height: 200 }, { lat: Number.NaN, lng: Number.NaN }],
])('answers for %s', (_, places, size, region) => {
  // toEqual treats NaN as equal to NaN, which the last case needs.
  expect(findCenterRegion(places, size)).toEqual(region);
});
