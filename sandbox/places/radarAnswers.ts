/*
 * Answers an address search in one step: each result already carries its position and all parts of
 * its address, so no lookup by id follows. A position in the query puts near places first.
 */
import { findPlaces } from './findPlaces.ts';
import { lineOf, type Place } from './place.ts';

const layerOf = { house: 'address', town: 'locality', neighborhood: 'neighborhood', 'zip code': 'postalCode' };

function addressView(place: Place) {
  const { kind, number, street, city, state, zipCode, latitude, longitude } = place;
  const label = kind === 'house' ? lineOf(place) : kind === 'zip code' ? zipCode : city;
  // A house reads "31 Tinker St, Brooklyn, NY 11217 USA", a zip code "10013, NY USA".
  const region = [kind === 'house' && `${city},`, state, kind === 'house' && zipCode].filter(Boolean).join(' ');
  return {
    latitude,
    longitude,
    addressLabel: label,
    number,
    street,
    city,
    stateCode: state,
    postalCode: zipCode,
    countryCode: 'US',
    country: 'United States',
    formattedAddress: `${label}, ${region} USA`,
    layer: layerOf[kind],
  };
}

export function autocomplete(search: URLSearchParams) {
  const [latitude, longitude] = (search.get('near') ?? '').split(',').map(Number);
  // Without "near" the longitude is undefined, and text that is no number becomes NaN. Either way
  // the results keep the order of the lists.
  const near = latitude && longitude ? { latitude, longitude } : undefined;
  const what = search.get('layers') === 'coarse' ? 'regions' : 'houses';
  return { meta: { code: 200 }, addresses: findPlaces(search.get('query') ?? '', what, near).map(addressView) };
}
