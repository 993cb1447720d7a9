import type { Position } from '../restaurants/distanceInMiles.ts';

/** Something that an address search can find: a house, or a part of the map. */
export interface Place extends Position {
  id: string;
  /** Only a house has them. */
  number?: string;
  street?: string;
  city: string;
  state: string;
  zipCode?: string;
  kind: 'house' | 'town' | 'neighborhood' | 'zip code';
}
