/*
 * Supplies the sandbox's restaurants as literal data, without the values that follow from their
 * city. RestaurantRecord makes some details optional, so an entry can leave out what is usual. The
 * helpers openOn and courier turn a few arguments into opening periods and delivery terms. Several
 * records hold the same hours array or grade object, so a change made in place to one restaurant's
 * values would show up in others.
 */
import { boston, type City, chicago, newYork } from './cities.ts';
import type { OpeningPeriod, Restaurant } from './restaurant.ts';
import { everyDay, openOn, weekdays, weekend } from './weeklyHours.ts';

/**
 * A record may omit these, but a finished Restaurant needs real values: restaurantView compares
 * closedReason, delivery and warning strictly with null. An undefined closedReason would report
 * the restaurant as not accepting orders, and an undefined delivery would switch the delivery
 * disclosures on.
 */
type Particulars = Pick<
  Restaurant,
  'closedReason' | 'delivery' | 'dropOffLocations' | 'flexMessage' | 'isOutpost' | 'sanitaryGrade' | 'warning'
>;

/** A restaurant without the values that its city gives. Missing fields have the usual values. */
export interface RestaurantRecord extends Partial<Particulars> {
  /**
   * No two records may share an id. Here the first digit goes with the city, 1 for New York, 2 for
   * Boston and 3 for Chicago.
   */
  id: string;
  slug: string;
  name: string;
  address: string;
  /** The town in the postal address: some parts of a city have names of their own. */
  town: string;
  /**
   * A string because Boston's codes begin with a zero: 02116 as a number would become 2116.
   */
  zipCode: string;
  /**
   * Ten digits without punctuation. It can't serve as a key: 102 and 107 share a number, and so do
   * 301 and 304.
   */
  phone: string;
  latitude: number;
  longitude: number;
  /**
   * An object from cities.ts, not a name to show: Fort Greene has newYork here but Brooklyn as its
   * town.
   */
  city: City;
  /**
   * Times are 24-hour text. None of the periods below runs past midnight, and a day on which the
   * restaurant is closed simply has no period.
   */
  permanentHours: readonly OpeningPeriod[];
  /**
   * Seaport's list shows the use: the weekdays and Saturday return with earlier closing times, and
   * Sunday, which its permanent hours do have, is absent.
   */
  thisWeek?: readonly OpeningPeriod[];
  /** Ingredients and dishes that have run out. */
  outOfStock?: readonly string[];
}

/**
 * Seven entries, because openOn makes a separate period for each day it is given. Gramercy, Upper
 * West Side, Back Bay and West Loop share this array.
 */
const lunchAndDinner = [...openOn(weekdays, '10:30', '21:30'), ...openOn(weekend, '11:00', '21:00')];
/**
 * Closes half an hour before lunchAndDinner on weekdays and an hour before it at the weekend. Six
 * records share this array.
 */
const neighborhoodHours = [...openOn(weekdays, '10:30', '21:00'), ...openOn(weekend, '11:00', '20:00')];
const gradeA = { text: 'Sanitary grade: A', url: 'https://example.com/' };

/**
 * The arguments are all plain numbers, so the compiler can't catch two that are swapped. The
 * delivery window is ten minutes wide: courier(4, 395, 25) gives 25 to 35 minutes. A restaurant
 * that doesn't deliver, such as Tottenville, leaves delivery out instead of calling this.
 */
const courier = (radiusMiles: number, fee: number, start: number): Restaurant['delivery'] => ({
  radiusMiles,
  fee,
  minSubtotal: 1500,
  minutes: { start, end: start + 10 },
});

/**
 * The outposts, 107 and 304, differ in shape from the rest: they set isOutpost, list
 * dropOffLocations with ids that extend their own, and have no delivery.
 */
export const restaurantRecords: readonly RestaurantRecord[] = [
  {
    id: '101',
    slug: 'hudson-square',
    name: 'Hudson Square',
    address: '318 Hudson Street',
    town: 'New York',
    zipCode: '10013',
    phone: '2125550141',
    latitude: 40.7264,
    longitude: -74.0076,
    city: newYork,
    // This restaurant is nearly always open, so that developers can order at any hour.
    permanentHours: openOn(everyDay, '00:05', '23:55'),
    delivery: courier(4, 395, 25),
    sanitaryGrade: gradeA,
  },
  {
    id: '102',
    slug: 'gramercy',
    name: 'Gramercy',
    address: '244 Third Avenue',
    town: 'New York',
    zipCode: '10003',
    phone: '2125550162',
    latitude: 40.7361,
    longitude: -73.9852,
    city: newYork,
    permanentHours: lunchAndDinner,
    delivery: courier(2, 395, 20),
    flexMessage: 'Orders wait on the oak shelves, left of the door.',
    sanitaryGrade: gradeA,
    outOfStock: ['halloumi', 'pomegranate'],
  },
  {
    id: '103',
    slug: 'upper-west-side',
    name: 'Upper West Side',
    address: '2180 Broadway',
    town: 'New York',
    zipCode: '10024',
    phone: '2125550118',
    latitude: 40.7822,
    longitude: -73.9808,
    city: newYork,
    permanentHours: lunchAndDinner,
    delivery: courier(2.5, 395, 25),
    sanitaryGrade: gradeA,
    outOfStock: ['soft-egg', 'toasted-sourdough'],
  },
  {
    id: '104',
    slug: 'fort-greene',
    name: 'Fort Greene',
    address: '726 Fulton Street',
    town: 'Brooklyn',
    zipCode: '11217',
    phone: '7185550127',
    latitude: 40.6867,
    longitude: -73.9746,
    city: newYork,
    permanentHours: neighborhoodHours,
    delivery: courier(3, 345, 30),
    sanitaryGrade: gradeA,
    outOfStock: ['seared-salmon', 'sea-salt-chocolate-cookie'],
  },
  {
    id: '105',
    slug: 'astoria',
    name: 'Astoria',
    address: '31-22 30th Avenue',
    town: 'Queens',
    zipCode: '11102',
    phone: '7185550193',
    latitude: 40.7664,
    longitude: -73.9213,
    city: newYork,
    permanentHours: neighborhoodHours,
    delivery: courier(2.5, 345, 30),
    sanitaryGrade: gradeA,
    outOfStock: ['blue-cheese', 'quiet-forest'],
  },
  {
    id: '106',
    slug: 'tottenville',
    name: 'Tottenville',
    address: '86 Main Street',
    town: 'Staten Island',
    zipCode: '10307',
    phone: '7185550174',
    latitude: 40.5099,
    longitude: -74.2463,
    city: newYork,
    permanentHours: openOn(['Wed', 'Thu', 'Fri', 'Sat', 'Sun'], '11:00', '19:30'),
    flexMessage: 'The kitchen rests on Mondays and Tuesdays.',
    sanitaryGrade: gradeA,
    outOfStock: ['garlic-shrimp', 'farro'],
  },
  {
    id: '107',
    slug: 'lantern-building',
    name: 'Lantern Building',
    address: '1188 Sixth Avenue, Lobby',
    town: 'New York',
    zipCode: '10036',
    phone: '2125550162',
    latitude: 40.7578,
    longitude: -73.9821,
    city: newYork,
    permanentHours: openOn(weekdays, '10:00', '14:00'),
    isOutpost: true,
    dropOffLocations: [
      { id: '1071', name: 'Lobby shelf' },
      { id: '1072', name: '12th floor kitchen' },
    ],
  },
  {
    id: '201',
    slug: 'back-bay',
    name: 'Back Bay',
    address: '566 Boylston Street',
    town: 'Boston',
    zipCode: '02116',
    phone: '6175550135',
    latitude: 42.3508,
    longitude: -71.0761,
    city: boston,
    permanentHours: lunchAndDinner,
    delivery: courier(3, 375, 25),
    outOfStock: ['crisp-tofu'],
  },
  {
    id: '202',
    slug: 'seaport',
    name: 'Seaport',
    address: '92 Seaport Boulevard',
    town: 'Boston',
    zipCode: '02210',
    phone: '6175550158',
    latitude: 42.3517,
    longitude: -71.0452,
    city: boston,
    permanentHours: neighborhoodHours,
    thisWeek: [...openOn(weekdays, '10:30', '17:00'), ...openOn(['Sat'], '11:00', '16:00')],
    flexMessage: 'We close early this week while the street is repaved.',
    delivery: courier(2, 375, 25),
    outOfStock: ['strawberries'],
  },
  {
    id: '203',
    slug: 'jamaica-plain',
    name: 'Jamaica Plain',
    address: '678 Centre Street',
    town: 'Boston',
    zipCode: '02130',
    phone: '6175550186',
    latitude: 42.3127,
    longitude: -71.1139,
    city: boston,
    permanentHours: neighborhoodHours,
    closedReason: 'We are putting in a new oven. Back soon!',
    delivery: courier(3, 375, 30),
  },
  {
    id: '301',
    slug: 'west-loop',
    name: 'West Loop',
    address: '936 West Randolph Street',
    town: 'Chicago',
    zipCode: '60607',
    phone: '3125550112',
    latitude: 41.8845,
    longitude: -87.6511,
    city: chicago,
    permanentHours: lunchAndDinner,
    delivery: courier(3, 345, 25),
    outOfStock: ['avocado'],
  },
  {
    id: '302',
    slug: 'logan-square',
    name: 'Logan Square',
    address: '2622 North Milwaukee Avenue',
    town: 'Chicago',
    zipCode: '60647',
    phone: '7735550149',
    latitude: 41.9301,
    longitude: -87.7089,
    city: chicago,
    permanentHours: neighborhoodHours,
    warning: {
      title: 'Pickup is around the corner',
      description: 'During the street fair, please come to the door on Kedzie Avenue.',
      timeout: 0,
    },
    delivery: courier(3, 345, 30),
    outOfStock: ['goat-cheese', 'hibiscus-cooler'],
  },
  {
    id: '303',
    slug: 'andersonville',
    name: 'Andersonville',
    address: '5248 North Clark Street',
    town: 'Chicago',
    zipCode: '60640',
    phone: '7735550167',
    latitude: 41.9777,
    longitude: -87.6684,
    city: chicago,
    permanentHours: neighborhoodHours,
    delivery: courier(3.5, 345, 30),
    outOfStock: ['pepper-steak'],
  },
  {
    id: '304',
    slug: 'harbor-exchange',
    name: 'Harbor Exchange',
    address: '210 South Wacker Drive, Lobby',
    town: 'Chicago',
    zipCode: '60606',
    phone: '3125550112',
    latitude: 41.8789,
    longitude: -87.6367,
    city: chicago,
    permanentHours: openOn(weekdays, '10:00', '13:30'),
    isOutpost: true,
    dropOffLocations: [{ id: '3041', name: 'Lobby shelf' }],
  },
];
