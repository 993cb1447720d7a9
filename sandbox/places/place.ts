import type { Position } from '../restaurants/distanceInMiles.ts';

/** Something that an address search can find: a house, or a part of the map. */
export interface Place extends Position {
  id: string;
  /** Only a house has a number. */
  number?: string;
  street?: string;
  /** The name of a flat, in a house with several. All flats have the position of their house. */
  flat?: string;
  city: string;
  state: string;
  zipCode?: string;
  kind: 'house' | 'town' | 'neighborhood' | 'zip code';
}

/** The first line of a house's address. */
export function lineOf({ number, street, flat }: Pick<Place, 'number' | 'street' | 'flat'>): string {
  return [number, street, flat].filter(Boolean).join(' ');
}
