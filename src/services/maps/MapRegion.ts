import type { MapRegion as CenterRegion } from '@/plinth/map-regions';

interface Corner {
  latitude: number;
  longitude: number;
}

/** The part of the world that a map shows: by its center and zoom, or by two opposite corners. */
export interface MapRegion extends CenterRegion {
  /** When a map reports its region, this is the south-west corner. Elsewhere it may be any corner. */
  topLeft?: Corner;
  bottomRight?: Corner;
}

/** The region without any places: the whole country, on a phone. */
export const COUNTRY_REGION = { lat: 37.0902, lng: -95.7129, zoom: 3.2 };
