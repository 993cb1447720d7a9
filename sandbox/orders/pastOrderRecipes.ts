/*
 * Lists a customer's past orders as plain data, in the shape that pastOrders turns into placed
 * orders. Dates are written as days before now and everything else as slugs and names, so the
 * lists stay valid on whatever day the sandbox starts. pastOrderRecipes is the list that
 * pastOrders uses by default, and tillOrderRecipes has the same shape and can be passed to it
 * instead. Both lists run from the latest order to the oldest, and pastOrders relies on that order
 * when it numbers them.
 */
import type { earnedRules } from '../rewards/rewardRules.ts';
import type { Placement } from './order.ts';

/** A dish of a past order. Ingredients and dishes are named by their slugs. */
export interface DishRecipe {
  /**
   * Looked up on the menu of the recipe's own restaurant. A slug that this menu doesn't have makes
   * pastOrders throw.
   */
  dish: string;
  /**
   * One when it is left out.
   */
  quantity?: number;
  /**
   * Added to what the dish already holds, so a bowl's own ingredients need no mention here.
   */
  with?: readonly string[];
  without?: readonly string[];
  /** The customer's name for the dish, which makes it one of the favorites. */
  name?: string;
}

/**
 * Whatever is left out gets a plain default in pastOrders: no tip, no credit, no reward, no
 * ending, and a pickup instead of a delivery.
 */
export interface PastOrderRecipe {
  /**
   * The nearest day that the order may fall on. If the restaurant is closed then, pastOrders looks
   * up to six days further back. With 0, `at` isn't read and may stay empty.
   */
  daysAgo: number;
  /** The time on the restaurant's clock. It is ignored for today's orders, which were ready an hour ago. */
  at: string;
  restaurant: string;
  /**
   * A bare string stands for one unchanged dish. The place in the list becomes the last part of
   * the line item's id, so reordering dishes changes their ids.
   */
  dishes: readonly (string | DishRecipe)[];
  /** The name of the address that it went to. */
  deliveredTo?: string;
  tip?: number;
  /**
   * In cents, as paymentsOf reports it: 350 is a payment of 3.50.
   */
  credit?: number;
  /**
   * Ends the order three minutes after it was placed, with the money paid back. Left out, the
   * order ran its course.
   */
  endedBy?: 'customer' | 'kitchen';
  /**
   * Counts as 'NATIVE' when it is left out.
   */
  source?: Placement['source'];
  /**
   * A key of earnedRules, so a misspelt reward fails the type check. The import is for types alone
   * and loads nothing at run time.
   */
  reward?: keyof typeof earnedRules;
}

/**
 * Shared by the orders of 4 and 48 days ago, so that the same named bowl turns up twice in the
 * history. A change here changes both.
 */
const greenBowl: DishRecipe = {
  dish: 'your-bowl',
  with: ['golden-quinoa', 'crisp-tofu', 'avocado', 'edamame', 'cucumber', 'carrot-ribbons', 'miso-ginger'],
  without: ['spring-mix'],
  name: 'Green Monday',
};

/** Half a year of lunches and dinners, the latest first. */
export const pastOrderRecipes: readonly PastOrderRecipe[] = [
  { daysAgo: 0, at: '', restaurant: 'hudson-square', dishes: ['north-pier', 'iced-green-tea'], tip: 200 },
  { daysAgo: 2, at: '19:10', restaurant: 'hudson-square', dishes: ['copper-kettle'], deliveredTo: 'home', tip: 300 },
  { daysAgo: 4, at: '12:30', restaurant: 'lantern-building', dishes: [greenBowl] },
  {
    daysAgo: 6,
    at: '12:45',
    restaurant: 'gramercy',
    dishes: [
      { dish: 'little-anchovy', without: ['sourdough-croutons'], name: 'Anchovy, no crunch' },
      'slow-tomato-soup',
    ],
  },
  { daysAgo: 9, at: '18:40', restaurant: 'hudson-square', dishes: ['saffron-lane'], endedBy: 'customer' },
  { daysAgo: 12, at: '13:05', restaurant: 'upper-west-side', dishes: [{ dish: 'harbor-rice', quantity: 2 }], tip: 250 },
  {
    daysAgo: 15,
    at: '19:30',
    restaurant: 'hudson-square',
    dishes: [{ dish: 'good-neighbor', quantity: 3 }, 'hummus-and-flatbread', { dish: 'cloudy-lemonade', quantity: 3 }],
    deliveredTo: 'Studio',
    tip: 800,
  },
  { daysAgo: 20, at: '12:15', restaurant: 'gramercy', dishes: ['market-street-chop'], credit: 350 },
  { daysAgo: 23, at: '12:20', restaurant: 'lantern-building', dishes: ['paper-lantern', 'sparkling-water'] },
  { daysAgo: 27, at: '18:55', restaurant: 'fort-greene', dishes: ['quiet-forest'], endedBy: 'kitchen' },
  {
    daysAgo: 31,
    at: '12:35',
    restaurant: 'upper-west-side',
    dishes: [{ dish: 'second-helping', with: ['avocado'], name: 'After the gym' }],
    deliveredTo: 'work',
    tip: 300,
  },
  { daysAgo: 36, at: '13:20', restaurant: 'gramercy', dishes: ['island-noon'], source: 'KIOSK' },
  { daysAgo: 41, at: '19:05', restaurant: 'hudson-square', dishes: ['stone-mill-steak', 'blistered-broccoli'] },
  { daysAgo: 48, at: '12:10', restaurant: 'lantern-building', dishes: [greenBowl, 'sea-salt-chocolate-cookie'] },
  {
    daysAgo: 55,
    at: '12:50',
    restaurant: 'astoria',
    dishes: [{ dish: 'berry-patch', without: ['goat-cheese'], with: ['feta'], name: 'Berries & feta' }],
  },
  { daysAgo: 62, at: '19:40', restaurant: 'hudson-square', dishes: ['red-wagon'], deliveredTo: 'home', tip: 350 },
  { daysAgo: 70, at: '12:25', restaurant: 'gramercy', dishes: ['tomato-afternoon', 'ginger-squash-soup'] },
  { daysAgo: 78, at: '18:30', restaurant: 'back-bay', dishes: ['lazy-sunday-garden'] },
  { daysAgo: 79, at: '12:40', restaurant: 'seaport', dishes: ['kale-at-the-corner-table'] },
  { daysAgo: 91, at: '12:30', restaurant: 'hudson-square', dishes: ['salmon-by-the-window'], endedBy: 'customer' },
  { daysAgo: 104, at: '13:00', restaurant: 'upper-west-side', dishes: ['glazed-and-green', 'hibiscus-cooler'] },
  {
    daysAgo: 118,
    at: '19:15',
    restaurant: 'hudson-square',
    dishes: ['sunday-chicken', 'paprika-porch'],
    deliveredTo: 'home',
    tip: 500,
  },
  { daysAgo: 133, at: '12:05', restaurant: 'gramercy', dishes: ['north-pier'], source: 'KIOSK' },
  { daysAgo: 150, at: '12:45', restaurant: 'fort-greene', dishes: [{ dish: 'night-market', quantity: 2 }] },
  {
    daysAgo: 171,
    at: '18:45',
    restaurant: 'hudson-square',
    dishes: [{ dish: 'your-plate', with: ['grilled-chicken', 'sweet-potato', 'roasted-broccoli', 'yogurt-dill'] }],
  },
];

/** Orders that the customer paid at a restaurant's till, with the loyalty programme's code. */
export const tillOrderRecipes: readonly PastOrderRecipe[] = [
  {
    daysAgo: 1,
    at: '12:20',
    restaurant: 'hudson-square',
    dishes: ['north-pier', 'blistered-broccoli', { dish: 'cloudy-lemonade', quantity: 2 }],
    source: 'TILL',
    reward: 'freeSide',
  },
  { daysAgo: 17, at: '13:10', restaurant: 'gramercy', dishes: ['market-street-chop'], source: 'TILL' },
];
