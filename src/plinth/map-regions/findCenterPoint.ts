/*
 * Finds the point halfway between two corners: latitudes 40.74 and 40.72 give 40.73.
 */
import type { MapPoint } from './MapRegion';

type Corner = { latitude: number; longitude: number };

export function findCenterPoint({ topLeft, bottomRight }: { topLeft: Corner; bottomRight: Corner }): MapPoint {
  return {
    lat: (topLeft.latitude + bottomRight.latitude) / 2,
    lng: (topLeft.longitude + bottomRight.longitude) / 2,
  };
}
