import type { Bounds } from './Position';

/** A suggested place that was picked, once it is known where it is. */
export interface SelectedPlace {
  description: string;
  lat: number;
  lng: number;
  /** What kind of place it is, in Google's or in Radar's words. */
  types: string[];
  bounds?: Bounds;
}
