import type { Position } from '../Position';

const EARTH_RADIUS_MILES = 3959;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Gives the distance in a straight line. */
export function getDistanceInMiles(from: Position, to: Position): number {
  const height = Math.sin(toRadians(to.latitude - from.latitude) / 2) ** 2;
  const width = Math.sin(toRadians(to.longitude - from.longitude) / 2) ** 2;
  const share = height + Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * width;
  return 2 * EARTH_RADIUS_MILES * Math.atan2(Math.sqrt(share), Math.sqrt(1 - share));
}

/** How far to search around a place, in miles, by its size. */
export interface RadiusConfig {
  SMALLEST: number;
  SMALL: number;
  MEDIUM: number;
  LARGE: number;
  XLARGE: number;
}

/** The kinds of places of each size, the smallest first: Google's types and Radar's layers. */
const typesBySize: readonly [keyof RadiusConfig, readonly string[]][] = [
  ['SMALLEST', ['street_address', 'premise', 'route', 'neighborhood', 'address', 'street']],
  ['SMALL', ['postal_code', 'postalCode', 'sublocality', 'sublocality_level_1']],
  ['MEDIUM', ['locality', 'administrative_area_level_3', 'postal_town', 'borough']],
  ['LARGE', ['administrative_area_level_2', 'county']],
  ['XLARGE', ['administrative_area_level_1', 'state', 'country']],
];

/** Gives the radius for a place. With several types, the smallest counts; an unknown type counts as a town. */
export function getSearchRadiusByPlaceType(types: readonly string[], config: RadiusConfig): number {
  const [size = 'MEDIUM'] = typesBySize.find(([, ofSize]) => ofSize.some((type) => types.includes(type))) ?? [];
  return config[size];
}
