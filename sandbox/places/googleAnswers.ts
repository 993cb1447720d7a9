/*
 * Answers address searches in two steps. predict turns typed text into suggestions that carry only
 * an id and a description, and geocode takes such an id and gives the position with the address in
 * parts. Both read their places through findPlaces.ts, so the id is the one link between the steps
 * and nothing is remembered from one call to the next.
 */
import type { Position } from '../restaurants/distanceInMiles.ts';
import { findPlaceById, findPlaces, wordsOf } from './findPlaces.ts';
import { lineOf, type Place } from './place.ts';

const typeOf = { house: 'street_address', town: 'locality', neighborhood: 'neighborhood', 'zip code': 'postal_code' };
/**
 * Half the side of a place's bounds, in degrees. A house has 0, so geocode gives it a location
 * without bounds.
 */
const reachOf = { house: 0, town: 0.08, neighborhood: 0.012, 'zip code': 0.015 };

/**
 * A state that is absent here would drop out of geocode's address, since component gives nothing
 * without a long name.
 */
const stateNames: Readonly<Record<string, string>> = { NY: 'New York', MA: 'Massachusetts', IL: 'Illinois' };

function termsOf({ kind, city, state, zipCode, ...place }: Place): string[] {
  if (kind === 'house') return [lineOf(place), city, state, 'USA'];
  return [city, kind === 'zip code' ? `${state} ${zipCode}` : state, 'USA'];
}

/** Where the typed words begin a word of the description. */
function matchedIn(description: string, text: string) {
  return wordsOf(text).flatMap((word) => {
    // The lookbehind lets a match start only where no letter or digit comes before. wordsOf leaves
    // only letters and digits, so the word needs no escaping. A word that the description lacks,
    // such as a house's zip code, gets no entry.
    const found = new RegExp(`(?<![\\p{L}\\p{N}])${word}`, 'iu').exec(description);
    return found ? [{ offset: found.index, length: word.length }] : [];
  });
}

export function predict(search: URLSearchParams) {
  const input = search.get('input') ?? '';
  const places = findPlaces(input, search.get('types') === '(regions)' ? 'regions' : 'houses');
  const predictions = places.map((place) => {
    const terms = termsOf(place);
    const description = terms.join(', ');
    return {
      place_id: place.id,
      description,
      terms: terms.map((value) => ({ value, offset: description.indexOf(value) })),
      matched_substrings: matchedIn(description, input),
      types: [typeOf[place.kind]],
    };
  });
  return { status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS', predictions };
}

/**
 * Gives a list of one or none, so that spreading it leaves out the parts a place doesn't have.
 */
const component = (type: string, long: string | undefined, short = long) =>
  long ? [{ long_name: long, short_name: short, types: [type] }] : [];

const corner = ({ latitude, longitude }: Position, reach: number) => ({
  lat: latitude + reach,
  lng: longitude + reach,
});

export function geocode(search: URLSearchParams) {
  const place = findPlaceById(search.get('place_id') ?? '');
  // A flat's id finds its house, so the answer then names no flat.
  if (!place) return { status: 'ZERO_RESULTS', results: [] };
  const { kind, number, street, city, state, zipCode } = place;
  const reach = reachOf[kind];
  const result = {
    place_id: place.id,
    types: [typeOf[kind]],
    formatted_address: `${street ? `${lineOf(place)}, ` : ''}${[`${city}, ${state}`, zipCode].filter(Boolean).join(' ')}, USA`,
    address_components: [
      ...component('street_number', number),
      ...component('route', street),
      ...component(kind === 'neighborhood' ? 'neighborhood' : 'locality', city),
      ...component('administrative_area_level_1', stateNames[state], state),
      ...component('country', 'United States', 'US'),
      ...component('postal_code', zipCode),
    ],
    geometry: {
      location: corner(place, 0),
      ...(reach > 0 && { bounds: { southwest: corner(place, -reach), northeast: corner(place, reach) } }),
    },
  };
  return { status: 'OK', results: [result] };
}
