/*
 * Holds the streets from which findPlaces.ts makes its houses. Houses aren't stored: their ids,
 * positions and flats are worked out from a street's entry at each search, so an edit here changes
 * them all. The order of the entries is also the order of the answers when a search gives no
 * position, and only the first few matches are returned.
 */
import type { Position } from '../restaurants/distanceInMiles.ts';

/** A street where guests of the three cities live. */
export interface Street extends Position {
  /**
   * Becomes part of the id of each house without a known place, as in "place-31-tinker-st", so a
   * new name makes ids that were handed out before find nothing.
   */
  name: string;
  city: string;
  /**
   * The short form, by which geocode looks up the state's full name.
   */
  state: string;
  /**
   * Kept as text, since a number would lose the leading zero of "02116".
   */
  zipCode: string;
  /** The house numbers; the first and the last are at the street's ends. A street without numbers has one house. */
  numbers: readonly number[];
  /** The names of the flats in a house, by house number. */
  flats?: Readonly<Record<number, readonly string[]>>;
  /** The places of addresses that customers have saved already, by house number. */
  knownPlaces?: Readonly<Record<number, string>>;
}

/**
 * An entry that writes its own city after spreading one of these keeps only the state, as the one
 * in Queens does. Before the spread, its city would be overwritten.
 */
const newYork = { city: 'New York', state: 'NY' };
const brooklyn = { city: 'Brooklyn', state: 'NY' };
const boston = { city: 'Boston', state: 'MA' };
const chicago = { city: 'Chicago', state: 'IL' };

/**
 * The position is that of the first house number, and others move by 0.000005 degrees per number
 * both ways: 300 Tinker St is 295 numbers from 5, so its latitude is 40.6851 + 0.001475 =
 * 40.686575. Numbers must ascend, because the first and last bound what can be asked for. A house
 * in knownPlaces must also be listed in numbers, since an id like "place-bowery" holds no number
 * to find it by. Flats need names like "Apt 1", because the lookup by id removes only such
 * endings.
 */
export const streets: readonly Street[] = [
  {
    ...newYork,
    name: 'Perry St',
    zipCode: '10014',
    latitude: 40.7355,
    longitude: -74.0027,
    numbers: [2, 48, 176],
    knownPlaces: { 48: 'place-perry-street' },
  },
  {
    ...newYork,
    name: 'Avenue of the Americas',
    zipCode: '10036',
    latitude: 40.7571,
    longitude: -73.9823,
    numbers: [1050, 1180, 1290],
    knownPlaces: { 1180: 'place-avenue-of-the-americas' },
  },
  {
    ...newYork,
    name: 'Bowery',
    zipCode: '10012',
    latitude: 40.7214,
    longitude: -73.9938,
    numbers: [140, 210, 356],
    knownPlaces: { 210: 'place-bowery' },
  },
  {
    ...newYork,
    name: 'Lamplighter St',
    zipCode: '10013',
    latitude: 40.7222,
    longitude: -74.0049,
    numbers: [1, 27, 90],
  },
  {
    ...newYork,
    name: 'Pear Orchard Row',
    zipCode: '10003',
    latitude: 40.734,
    longitude: -73.987,
    numbers: [3, 15, 41],
  },
  { ...newYork, name: 'Heron Pl', zipCode: '10024', latitude: 40.7851, longitude: -73.9779, numbers: [10, 66, 120] },
  { ...brooklyn, name: 'Tinker St', zipCode: '11217', latitude: 40.6851, longitude: -73.9772, numbers: [5, 112, 300] },
  {
    ...brooklyn,
    name: 'Ropemaker Ln',
    zipCode: '11201',
    latitude: 40.6921,
    longitude: -73.9878,
    numbers: [8, 34, 77],
    flats: { 34: ['Apt 1', 'Apt 2'] },
  },
  { ...brooklyn, name: 'Ferry Steps', zipCode: '11201', latitude: 40.7031, longitude: -73.9947, numbers: [] },
  {
    ...newYork,
    city: 'Queens',
    name: 'Quince St',
    zipCode: '11102',
    latitude: 40.7702,
    longitude: -73.9257,
    numbers: [21, 90],
  },
  // No courier reaches this street.
  {
    ...newYork,
    city: 'Staten Island',
    name: 'Saltmarsh Rd',
    zipCode: '10309',
    latitude: 40.5302,
    longitude: -74.2191,
    numbers: [4, 60],
  },
  {
    ...newYork,
    city: 'Montauk',
    name: 'Old Montauk Hwy',
    zipCode: '11954',
    latitude: 41.0236,
    longitude: -71.9796,
    numbers: [12, 73, 400],
    knownPlaces: { 73: 'place-montauk' },
  },
  { ...boston, name: 'Larkspur St', zipCode: '02116', latitude: 42.3497, longitude: -71.0722, numbers: [6, 58, 141] },
  { ...boston, name: 'Ropewalk Way', zipCode: '02210', latitude: 42.3502, longitude: -71.0431, numbers: [11, 200] },
  { ...boston, name: 'Ice Pond Rd', zipCode: '02130', latitude: 42.3071, longitude: -71.1187, numbers: [9, 84] },
  {
    ...boston,
    city: 'Lexington',
    name: 'Orchard Hill Rd',
    zipCode: '02420',
    latitude: 42.4563,
    longitude: -71.2168,
    numbers: [14, 52],
  },
  { ...chicago, name: 'Freight Row', zipCode: '60607', latitude: 41.8829, longitude: -87.6487, numbers: [820, 1011] },
  { ...chicago, name: 'Millrace Ave', zipCode: '60647', latitude: 41.9278, longitude: -87.7043, numbers: [2401, 2618] },
  { ...chicago, name: 'Swallow St', zipCode: '60640', latitude: 41.9751, longitude: -87.6649, numbers: [5100, 5246] },
  {
    ...chicago,
    city: 'Evanston',
    name: 'Lighthouse Ct',
    zipCode: '60201',
    latitude: 42.0629,
    longitude: -87.6797,
    numbers: [1, 30],
  },
];
