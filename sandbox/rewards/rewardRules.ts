import type { CategorySlug } from '../kitchen/types.ts';

export interface RewardRule {
  name: string;
  terms: string;
  /** Cents off the order, or the category of which one dish is free. */
  takesOff: number | CategorySlug;
  /** The slug of the product that its picture shows. */
  picture: string;
  channel?: 'Delivery' | 'Pickup';
  /** Weekdays, 0 for Monday. */
  days?: readonly number[];
  /** The hour on the restaurant's clock before which the reward is valid. */
  beforeHour?: number;
  minSubtotal?: number;
  maxSubtotal?: number;
}

const freeSide: RewardRule = {
  name: 'Free Side',
  terms: 'One side of your choice. It has to be in your bag.',
  takesOff: 'sides',
  picture: 'blistered-broccoli',
};

/** Rewards that customers earn by ordering. */
export const earnedRules = {
  freeSide,
  midweek: {
    name: '$5 off on Monday, Wednesday or Friday',
    terms: 'For orders that are ready on a Monday, Wednesday or Friday.',
    takesOff: 500,
    picture: 'north-pier',
    days: [0, 2, 4],
  },
  bigBag: {
    name: '$6 off $40',
    terms: 'For orders of $40 or more before tax, tip and fees.',
    takesOff: 600,
    picture: 'copper-kettle',
    minSubtotal: 4000,
  },
} satisfies Record<string, RewardRule>;

/** Rewards that customers buy with points, the cheapest first. */
export const pointsRules: readonly (RewardRule & { id: string; points: number })[] = [
  {
    id: '5101',
    points: 400,
    name: 'Free Drink',
    terms: 'One drink of your choice.',
    takesOff: 'drinks',
    picture: 'cloudy-lemonade',
  },
  { ...freeSide, id: '5102', points: 800 },
  {
    id: '5103',
    points: 1600,
    name: 'Free Salad',
    terms: 'One salad of your choice.',
    takesOff: 'salads',
    picture: 'north-pier',
  },
  {
    id: '5104',
    points: 2400,
    name: '$20 off',
    terms: 'For any order.',
    takesOff: 2000,
    picture: 'good-neighbor',
  },
];

/** Promo codes as the guest types them. Each customer can use a code once. Null: the code has expired. */
export const promoCodes: Readonly<Record<string, RewardRule | null>> = {
  WELCOME5: { name: '$5 off', terms: 'For any order.', takesOff: 500, picture: 'orchard-frost' },
  PICKUP3: {
    name: '$3 off pickup',
    terms: 'For orders that you pick up.',
    takesOff: 300,
    picture: 'harbor-rice',
    channel: 'Pickup',
  },
  EARLY4: {
    name: '$4 off before noon',
    terms: 'For orders that are ready before noon.',
    takesOff: 400,
    picture: 'berry-patch',
    beforeHour: 12,
  },
  SNACK2: {
    name: '$2 off a snack',
    terms: 'For orders of $12 or less before tax, tip and fees.',
    takesOff: 200,
    picture: 'toasted-sourdough',
    maxSubtotal: 1200,
  },
  WEEKEND: {
    name: '$8 off weekend deliveries',
    terms: 'For deliveries on a Saturday or Sunday.',
    takesOff: 800,
    picture: 'red-wagon',
    channel: 'Delivery',
    days: [5, 6],
  },
  SPRING24: null,
};
