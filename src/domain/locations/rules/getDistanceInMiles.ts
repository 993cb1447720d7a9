import type { Position } from '../Position';

const EARTH_RADIUS_MILES = 3959;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** As the crow flies. */
export function getDistanceInMiles(from: Position, to: Position): number {
  const height = Math.sin(toRadians(to.latitude - from.latitude) / 2) ** 2;
  const width = Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2;
  const share = height + Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * width;
  return 2 * EARTH_RADIUS_MILES * Math.atan2(Math.sqrt(share), Math.sqrt(1 - share));
}
