/*
 * Tries out `fetchGooglePlacesAddress` with `fetchGeoData` mocked, so no request leaves the test.
 * Each case first sets what the mock gives, then calls the function and looks at the address or at
 * the error.
 */
import { fetchGeoData } from '@/services/places/fetchGeoData';

import { fetchGooglePlacesAddress } from './fetchGooglePlacesAddress';

jest.mock('@/services/places/fetchGeoData');

/** A place whose address has a component of each type, named after it. */
function answer(types: readonly string[], geometry = { location: { lat: 40.7, lng: -74 } }) {
  // The long and the short name differ, so an expectation shows which one was read: "The country"
  // is a long name, while the state comes out as the bare type because it uses the short one.
  const address_components = types.map((type) => ({ long_name: `The ${type}`, short_name: type, types: [type] }));
  const place = { place_id: 'p1', formatted_address: 'In one line', types: [], geometry, address_components };
  jest.mocked(fetchGeoData).mockResolvedValue({ results: [place] });
}

it('turns a place into an address, with empty texts for missing components', async () => {
  // Neither a house number nor any type that can serve as the city is present, hence the
  // incomplete street and the empty city.
  answer(['route', 'postal_code', 'administrative_area_level_1', 'country']);
  expect(await fetchGooglePlacesAddress({ placeId: 'p1' })).toEqual({
    googlePlaceId: 'p1',
    latitude: 40.7,
    longitude: -74,
    street: 'The route',
    isStreetIncomplete: true,
    city: '',
    state: 'administrative_area_level_1',
    zipCode: 'The postal_code',
    country: 'The country',
    formattedAddress: 'In one line',
  });
});

// The order of the wanted types decides, not that of the components: `neighborhood` comes first in
// the first row, yet `sublocality_level_1` ranks higher. The last row passes its own list, which
// replaces the usual one.
it.each([
  [['neighborhood', 'sublocality_level_1'], undefined, 'The sublocality_level_1'],
  [['sublocality', 'locality'], undefined, 'The locality'],
  [['locality', 'neighborhood'], ['neighborhood'], 'The neighborhood'],
])('chooses the city of a place with %j', async (types, cityTypes, city) => {
  answer(types);
  expect(await fetchGooglePlacesAddress({ placeId: 'p1' }, cityTypes)).toMatchObject({ city });
});

it.each([
  ['a place without a position', () => answer(['route'], {} as never)],
  ['no place', () => jest.mocked(fetchGeoData).mockResolvedValue({ results: [] })],
])('rejects %s, because no courier could deliver there', async (_, prepare) => {
  prepare();
  await expect(fetchGooglePlacesAddress({ placeId: 'p1' })).rejects.toThrow('The place has no position');
});
