import { askGoogle, PLACES_TYPES, type PlacesType } from './placeSearch';

export interface GooglePrediction {
  place_id: string;
  /** The place's description in one line. */
  description: string;
  /** The parts of the description. The last one is the country. */
  terms: { value: string }[];
  /** The parts of the description that match the typed text. */
  matched_substrings: { offset: number; length: number }[];
}

interface Search {
  /** The typed text. */
  input: string;
  apiKey?: string;
  placesTypes?: readonly PlacesType[];
}

/** Google's suggestions for a typed text; street addresses, unless other types are asked for. */
export function fetchPredictions({
  input,
  apiKey = '',
  placesTypes = [PLACES_TYPES.ADDRESS],
}: Search): Promise<{ predictions: GooglePrediction[] }> {
  const search = { input, types: placesTypes.join('|'), components: 'country:us', key: apiKey };
  return askGoogle('place/autocomplete/json', search);
}
