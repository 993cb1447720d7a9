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
  geometry: { location?: Point; bounds?: { southwest: Point; northeast: Point } };
}

export interface GeoDataQuery {
  placeId: string;
  apiKey?: string;
}

/** Where a suggested place is, and what its address consists of. */
export function fetchGeoData({ placeId, apiKey = '' }: GeoDataQuery): Promise<{ results: GeocodingResult[] }> {
  return askGoogle('geocode/json', { place_id: placeId, key: apiKey });
}
