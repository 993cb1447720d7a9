/*
 * Looks up one place by the id that a suggestion carried. The request goes through `askGoogle`, as
 * the suggestions do, so a refusal rejects here too and does not pass for an empty list.
 */
import { askGoogle } from './placeSearch';

interface Point {
  lat: number;
  lng: number;
}

export interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

export interface GeocodingResult {
  place_id: string;
  formatted_address: string;
  types: string[];
  address_components: AddressComponent[];
  /**
   * Both parts are optional, so a reader has to cope with a result that has no position.
   */
  geometry: { location?: Point; bounds?: { southwest: Point; northeast: Point } };
}

export interface GeoDataQuery {
  placeId: string;
  apiKey?: string;
}

/** The position of a suggested place, and the parts of its address. */
export function fetchGeoData({ placeId, apiKey = '' }: GeoDataQuery): Promise<{ results: GeocodingResult[] }> {
  return askGoogle('geocode/json', { place_id: placeId, key: apiKey });
}
