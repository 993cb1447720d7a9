import type { Bounds } from '../Position';
import { getDistanceInMiles } from './getDistanceInMiles';

/** Miles from the middle of a place to its farthest corner. */
export function getRadiusFromBounds(latitude: number, longitude: number, { southwest, northeast }: Bounds): number {
  const corners = [southwest.lat, northeast.lat].flatMap((lat) =>
    [southwest.lng, northeast.lng].map((lng) => ({ latitude: lat, longitude: lng })),
  );
  return Math.max(...corners.map((corner) => getDistanceInMiles({ latitude, longitude }, corner)));
}
