export type MapPoint = { lat: number; lng: number };

export type MapRegion = MapPoint & {
  /** The map's zoom level, where it can be told. */
  zoom?: number;
};

/** What no place gives. */
export const EMPTY_REGION: MapRegion = { lat: Number.NaN, lng: Number.NaN };
