import type { GooglePrediction } from '@/services/places/fetchPredictions';
import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

/** An address that the customer picked among those found. A text that it lacks is empty. */
export interface SelectedAddress {
  /** House number and street. */
  street: string;
  isStreetIncomplete: boolean;
  /** The flat that the suggestion names. It is missing when the address comes from no suggestion. */
  secondaryStreet?: string;
  city: string;
  /** The state's two letters. */
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  /** Only addresses from Google have one. */
  googlePlaceId?: string;
  /** The whole address in one line. */
  formattedAddress: string;
}

/** A search result for the typed text. */
export interface AddressSuggestion {
  id: string;
  /** The address in one line. */
  text: string;
  /** The parts of the text that match the typed text. */
  highlights?: readonly string[];
  /** Gives the address's details. For Google's suggestions, that takes a request. */
  getAddress: () => SelectedAddress | Promise<SelectedAddress>;
}

/** House number and street in one line, and whether one of them is missing. */
export function describeStreet(number?: string, name?: string): { street: string; isStreetIncomplete: boolean } {
  const parts = [number, name].filter(Boolean);
  return { street: parts.join(' '), isStreetIncomplete: parts.length < 2 };
}

/** Converts an address from Radar, for the address form and for the locations search. */
export function convertRadarAddress(address: RadarAddress): SelectedAddress {
  const { latitude, longitude, formattedAddress, number, street } = address;
  const { city = '', stateCode: state = '', postalCode: zipCode = '', country = '' } = address;
  return { ...describeStreet(number, street), city, state, zipCode, country, latitude, longitude, formattedAddress };
}

/** Describes the place in one line. The country at the end is left out, as all guests order from their own. */
export function getShortDescription({
  description,
  terms,
}: Pick<GooglePrediction, 'description'> & { terms: readonly { value: string }[] }): string {
  const country = `, ${terms.at(-1)?.value}`;
  return description.endsWith(country) ? description.slice(0, -country.length) : description;
}
