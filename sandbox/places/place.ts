import type { Position } from '../restaurants/distanceInMiles.ts';

/** Something that an address search can find: a house, or a part of the map. */
export interface Place extends Position {
  id: string;
  /** Only a house has them. */
  number?: string;
  street?: string;
  /** Of a house where several have their door: its flats share the place of the house. */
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
