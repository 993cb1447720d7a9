import type { LngLat, LngLatBounds } from '../camera/getCameraView';
import type { MapRegion } from '../MapRegion';

/** Converts what a map shows to the app's `MapRegion`. */
export function describeRegion([lng, lat]: LngLat, zoom: number, bounds: LngLatBounds): MapRegion {
  const [west, south, east, north] = bounds;
  return {
    lat,
    lng,
    zoom,
    topLeft: { longitude: west, latitude: south },
    bottomRight: { longitude: east, latitude: north },
  };
}
