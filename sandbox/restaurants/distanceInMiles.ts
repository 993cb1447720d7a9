/**
 * Measures miles along the earth's surface between positions in degrees, and compares positions by
 * that distance for sorting.
 */
export interface Position {
  latitude: number;
  longitude: number;
}

const earthRadiusMiles = 3958.8;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance in a straight line. */
export function distanceInMiles(from: Position, to: Position): number {
  const height = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
  const width = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  const share = height + width * Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude));
  // Rounding could lift the root slightly above 1, where asin gives NaN.
  return 2 * earthRadiusMiles * Math.asin(Math.min(1, Math.sqrt(share)));
}

export function byDistanceFrom(position: Position): (a: Position, b: Position) => number {
  return (a, b) => distanceInMiles(position, a) - distanceInMiles(position, b);
}
