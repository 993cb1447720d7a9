import type { MapRegion as CenterRegion } from '@/plinth/map-regions';

interface Corner {
  latitude: number;
  longitude: number;
}

/** The part of the world that a map shows: by its center and zoom, or by two opposite corners. */
export interface MapRegion extends CenterRegion {
  /** Of what a map reports, the south-west corner. Elsewhere another one may go by this name. */
  topLeft?: Corner;
  bottomRight?: Corner;
}

/** Without any place to show: the whole country, on a phone. */
export const COUNTRY_REGION = { lat: 37.0902, lng: -95.7129, zoom: 3.2 };
