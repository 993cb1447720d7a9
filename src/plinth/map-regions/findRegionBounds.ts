import type { MapPoint } from './MapRegion';

export type RegionBounds = { topLeft: MapPoint; bottomRight: MapPoint };

/** The corners of the smallest area that holds all points. */
export function findRegionBounds(points: readonly MapPoint[]): RegionBounds {
  const latitudes = points.map(({ lat }) => lat);
  const longitudes = points.map(({ lng }) => lng);
  return {
    topLeft: { lat: Math.max(...latitudes), lng: Math.min(...longitudes) },
    bottomRight: { lat: Math.min(...latitudes), lng: Math.max(...longitudes) },
  };
}
