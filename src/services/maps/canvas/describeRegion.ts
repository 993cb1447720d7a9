import type { LngLat, LngLatBounds } from '../camera/getCameraView';
import type { MapRegion } from '../MapRegion';

/** What a map shows, in the words of the app. */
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
