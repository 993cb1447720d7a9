import type { GooglePrediction } from '@/services/places/fetchPredictions';
import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

/** An address that the customer picked among those found. A text that it lacks is empty. */
export interface SelectedAddress {
  /** House number and street. */
  street: string;
  isStreetIncomplete: boolean;
  city: string;
  /** Its two letters. */
  state: string;
  zipCode: string;
  country: string;
  latitude: number;
  longitude: number;
  /** Only Google's have one. */
  googlePlaceId?: string;
  /** In one line. */
  formattedAddress: string;
}

/** An address found for a typed text. */
export interface AddressSuggestion {
  id: string;
  /** In one line. */
  text: string;
  /** The pieces of the text that match what was typed. */
  highlights?: readonly string[];
  /** What it consists of. Google has to be asked for that. */
  getAddress: () => SelectedAddress | Promise<SelectedAddress>;
}

/** House number and street in one line, and whether one of them is missing. */
export function describeStreet(number?: string, name?: string): { street: string; isStreetIncomplete: boolean } {
  const parts = [number, name].filter(Boolean);
  return { street: parts.join(' '), isStreetIncomplete: parts.length < 2 };
}

/** What Radar found, for whoever searches: a form or the locations. */
export function convertRadarAddress(address: RadarAddress): SelectedAddress {
  const { latitude, longitude, formattedAddress, number, street } = address;
  const { city = '', stateCode: state = '', postalCode: zipCode = '', country = '' } = address;
  return { ...describeStreet(number, street), city, state, zipCode, country, latitude, longitude, formattedAddress };
}

/** The place in one line. Everybody orders from their own country: its name at the end says nothing. */
export function getShortDescription({
  description,
  terms,
}: Pick<GooglePrediction, 'description'> & { terms: readonly { value: string }[] }): string {
  const country = `, ${terms.at(-1)?.value}`;
  return description.endsWith(country) ? description.slice(0, -country.length) : description;
}
