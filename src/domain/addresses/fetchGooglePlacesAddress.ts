import { type AddressComponent, fetchGeoData, type GeoDataQuery } from '@/services/places/fetchGeoData';

import { describeStreet, type SelectedAddress } from './search/AddressSuggestion';

interface GooglePlacesAddress extends SelectedAddress {
  googlePlaceId: string;
}

/** The types of a place's components that can serve as the city, the best first. Some places have no `locality`. */
const usualCityTypes = [
  'locality',
  'sublocality',
  'sublocality_level_1',
  'sublocality_level_2',
  'sublocality_level_3',
  'sublocality_level_4',
  'sublocality_level_5',
  'administrative_area_level_3',
  'administrative_area_level_2',
  'neighborhood',
];

/** Turns a suggestion that a guest picked into an address. Fails when Google doesn't know the place's position. */
export async function fetchGooglePlacesAddress(
  query: GeoDataQuery,
  cityTypes: readonly string[] = usualCityTypes,
): Promise<GooglePlacesAddress> {
  const [place] = (await fetchGeoData(query)).results;
  const location = place?.geometry.location;
  if (!location) throw new Error('The place has no position');

  const find = (type: string): Partial<AddressComponent> =>
    place.address_components.find(({ types }) => types.includes(type)) ?? {};
  const cityType = cityTypes.find((type) => find(type).long_name) ?? 'locality';

  return {
    googlePlaceId: place.place_id,
    latitude: location.lat,
    longitude: location.lng,
    ...describeStreet(find('street_number').long_name, find('route').long_name),
    city: find(cityType).long_name ?? '',
    state: find('administrative_area_level_1').short_name ?? '',
    zipCode: find('postal_code').long_name ?? '',
    country: find('country').long_name ?? '',
    formattedAddress: place.formatted_address,
  };
}
