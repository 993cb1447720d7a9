import type { LocationLists } from '../LocationResult';
import type { BaseLocation } from '../machine/LocationSearchContext';
import { openOutsideWorld } from '../testing/openOutsideWorld';
import { getRecentLocations } from './getRecentAndNearbyLocations';
import {
  searchByGeo,
  searchLocationsByCurrentPosition,
  searchLocationsByRegion,
  searchLocationsByRestaurantName,
} from './searchRestaurants';

const brooklyn: BaseLocation = { name: 'Brooklyn', latitude: 40.6782, longitude: -73.9442, types: ['locality'] };
const midtown = { latitude: 40.7549, longitude: -73.984 };
const manhattan = {
  topLeft: { latitude: 40.7, longitude: -74.02 },
  bottomRight: { latitude: 40.8, longitude: -73.95 },
};
const baseLocationRadiusConfig = { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 };

const read = ({ pickup, outpost }: LocationLists) =>
  [pickup, outpost].map((list) =>
    list.map(({ restaurantSlug, distance }) => [restaurantSlug, distance].join(' ').trim()),
  );

afterEach(() => jest.restoreAllMocks());

it('searches around a place by its type, or within its bounds, with the corners that the API expects', async () => {
  const { client, questions } = openOutsideWorld();
  const search = (baseLocation: BaseLocation) =>
    searchByGeo({ client, context: { baseLocation, baseLocationRadiusConfig } });
  const nearest = 'fort-greene';
  expect(read(await search(brooklyn))[0]?.[0]).toBe(nearest);

  const bounds = { southwest: { lat: 40.5, lng: -74.1 }, northeast: { lat: 40.8, lng: -73.8 } };
  expect(read(await search({ ...brooklyn, bounds }))[0]?.[0]).toBe(nearest);
  expect(questions.map(({ variables }) => variables)).toEqual([
    { latitude: 40.6782, longitude: -73.9442, radius: 15 },
    {
      topLeftLat: 40.8,
      topLeftLng: -73.8,
      bottomRightLat: 40.5,
      bottomRightLng: -74.1,
      sortByLat: 40.6782,
      sortByLng: -73.9442,
    },
  ]);
});

it('lists the places in the area of the map, the nearest first', async () => {
  const { client } = openOutsideWorld();
  const context = { searchArea: manhattan, currentPosition: midtown };
  expect(read(await searchLocationsByRegion({ client, context }))).toEqual([
    ['gramercy 1.30', 'upper-west-side 1.89', 'hudson-square 2.32'],
    ['lantern-building 0.22'],
  ]);
});

it('finds restaurants by name, those without a known position first', async () => {
  const { client, sandbox } = openOutsideWorld();
  const lost = sandbox.world.restaurants.find(({ slug }) => slug === 'hudson-square');
  Object.assign(lost ?? {}, { latitude: null });
  const context = { predictionsSearchQuery: 'new york', currentPosition: midtown };
  const [pickup] = read(await searchLocationsByRestaurantName({ client, context }));
  expect(pickup?.slice(0, 2)).toEqual(['hudson-square', 'gramercy 1.30']);
});

it('distinguishes a failed search from one without results', async () => {
  const { client, rules, questions } = openOutsideWorld();
  const empty = { pickup: [], outpost: [] };
  expect(await searchLocationsByRestaurantName({ client, context: { predictionsSearchQuery: '' } })).toEqual(empty);
  expect(await searchLocationsByRegion({ client, context: {} })).toEqual(empty);
  expect(await searchLocationsByCurrentPosition(client)).toEqual(empty);
  expect(questions).toEqual([]);

  rules.add({ operation: 'LocationsSearchByRestaurantName', fail: 'error' });
  rules.add({ operation: 'LocationsSearchByRegion', fail: 'error' });
  const byName = searchLocationsByRestaurantName({ client, context: { predictionsSearchQuery: 'soho' } });
  await expect(byName).rejects.toThrow('Failed to fetch restaurant locations by string');
  const byRegion = searchLocationsByRegion({ client, context: { searchArea: manhattan } });
  await expect(byRegion).rejects.toThrow('Failed to fetch restaurant locations by region');
});

it('lists the places of the last three orders, without a deleted address', async () => {
  const { client } = openOutsideWorld({ signedInAs: 'regular' });
  const readRecent = async () =>
    (await getRecentLocations(client)).map(({ addressId, restaurantSlug }) => addressId ?? restaurantSlug);
  expect(await readRecent()).toEqual(['hudson-square', '2001', 'lantern-building']);
  await client.mutation(
    'mutation { deleteAddress(addressId: "2001") { ... on DeleteAddressSuccess { success } } }',
    {},
  );
  expect(await readRecent()).toEqual(['hudson-square', 'lantern-building', 'gramercy']);
});
