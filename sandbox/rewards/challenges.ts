/*
 * Works out how far a customer has come in each challenge and which points that has won. Progress
 * is derived anew from the orders at each call. The start of a challenge decides which received
 * orders become dated steps; prizesOfChallenges and challengeView then add up the same steps, one
 * for the point entries and one for display.
 */
import { endOfMonth, endOfWeek, startOfMonth, startOfWeek } from 'date-fns';

import { pictureAddress } from '../kitchen/pictureAddress.ts';
import type { ApiContext } from '../order-api/types.ts';
import { ledgerOf } from '../orders/ledgerOf.ts';
import type { PlacedOrder } from '../orders/order.ts';
import { progressOf } from '../orders/progressOf.ts';
import type { Customer } from '../people/customer.ts';
import type { PointEntry } from './points.ts';

/**
 * The goals of the hurdles are increments, not running totals: 30, 70 and 60 mean thresholds of
 * 30, 100 and 160. An outcome of 0 stands for a prize that isn't points.
 */
interface ChallengeRule {
  id: string;
  title: string;
  descriptiveTitle: string;
  celebrationCopy: string;
  legalTerms: string;
  picture: string;
  theme: 'DEFAULT' | 'FLASH' | 'HURDLE' | 'UNLIMITED';
  progressType: 'Spend' | 'Step';
  /** Dollars or orders to reach, and the points for it. Most challenges have one step; some have several. */
  hurdles: readonly { goal: number; outcome: number }[];
  /** The challenge begins anew each month or week. */
  period?: 'month' | 'week';
  /** Every member takes part, without accepting the challenge first. */
  isForEveryMember?: true;
  /**
   * What one order adds towards the goal: dollars for Spend, a whole number for Step.
   */
  countOf: (order: PlacedOrder) => number;
}

/**
 * The fraction stays, so a subtotal of 1250 counts as 12.5 dollars.
 */
const dollarsOf = (order: PlacedOrder) => ledgerOf(order).subtotal / 100;

/**
 * The texts of the four-dishes challenge spell this number out, so they have to change with it.
 */
export const dishesAtOneTable = 4;

/**
 * Counts products, not portions: two of one bowl and a drink make 2.
 */
export const countDishes = ({ lineItems }: Pick<PlacedOrder, 'lineItems'>) =>
  new Set(lineItems.map(({ product }) => product.id)).size;

const challengeRules: readonly ChallengeRule[] = [
  {
    id: 'three-orders',
    title: 'Three in a month',
    descriptiveTitle: 'Order three times this month and earn 150 points.',
    celebrationCopy: 'Three orders in a month: here are 150 points.',
    legalTerms: 'Orders from the app and from the till count once you have them. One prize for each member and month.',
    picture: 'harbor-rice',
    theme: 'DEFAULT',
    progressType: 'Step',
    hurdles: [{ goal: 3, outcome: 150 }],
    period: 'month',
    countOf: () => 1,
  },
  {
    id: 'harvest-hurdles',
    title: 'The harvest run',
    descriptiveTitle: 'Spend a little more, earn more with every stage.',
    celebrationCopy: 'You have gone the whole way.',
    legalTerms: 'What the dishes cost counts, before tax, tip and fees. Each stage pays out at once.',
    picture: 'ember-and-root',
    theme: 'HURDLE',
    progressType: 'Spend',
    hurdles: [
      { goal: 30, outcome: 50 },
      { goal: 70, outcome: 100 },
      { goal: 60, outcome: 250 },
    ],
    countOf: dollarsOf,
  },
  {
    id: 'flash-week',
    title: 'A sweet week',
    descriptiveTitle: 'Spend $25 before the week is out and earn 100 points.',
    celebrationCopy: 'That was quick: here are 100 points.',
    legalTerms: 'What the dishes cost counts, before tax, tip and fees. One prize for each member and week.',
    picture: 'berry-patch',
    theme: 'FLASH',
    progressType: 'Spend',
    hurdles: [{ goal: 25, outcome: 100 }],
    period: 'week',
    countOf: dollarsOf,
  },
  {
    id: 'four-dishes',
    title: 'Four at one table',
    descriptiveTitle: 'Four different dishes in one order bring a free side, every time.',
    celebrationCopy: 'Four different dishes in one order: here is your free side.',
    legalTerms: 'The free side is good for 30 days.',
    picture: 'copper-kettle',
    theme: 'UNLIMITED',
    progressType: 'Step',
    hurdles: [{ goal: 1, outcome: 0 }],
    isForEveryMember: true,
    // Five or six different dishes still count once, so an order wins one side at most.
    countOf: (order) => (countDishes(order) >= dishesAtOneTable ? 1 : 0),
  },
];

/**
 * These functions work in the local time zone of the process, and date-fns begins a week on Sunday
 * unless told otherwise.
 */
const periods = {
  month: { startOf: startOfMonth, endOf: endOfMonth },
  week: { startOf: startOfWeek, endOf: endOfWeek },
} as const;

/** When the customer accepted the challenge. After each new beginning, the customer has to accept it again. */
function startOf({ id, period, isForEveryMember }: ChallengeRule, customer: Customer, now: Date): Date | undefined {
  if (isForEveryMember) return customer.memberSince ?? undefined;
  const takenAt = customer.takenChallenges.get(id);
  // An acceptance from an earlier period no longer counts: taken in February and read in March, it
  // gives undefined. Without a period, the acceptance lasts.
  return takenAt && period && takenAt < periods[period].startOf(now) ? undefined : takenAt;
}

/** The orders that count for the challenge, the oldest first, each with the time at which the guest received it. */
function stepsOf(rule: ChallengeRule, customer: Customer, orders: readonly PlacedOrder[], now: Date) {
  const start = startOf(rule, customer, now);
  if (!start) return [];
  return orders
    .map((order) => ({ order, ...progressOf(order.placement, now) }))
    .filter(({ progress, since }) => progress === 'completed' && since >= start)
    .map(({ order, since }) => ({ at: since, count: rule.countOf(order) }))
    .toSorted((one, other) => one.at.getTime() - other.at.getTime());
}

/** The points that the customer has won, each at the moment of the order that took the hurdle. */
export function prizesOfChallenges(customer: Customer, orders: readonly PlacedOrder[], now: Date): PointEntry[] {
  return challengeRules.flatMap((rule) => {
    const steps = stepsOf(rule, customer, orders, now);
    let needed = 0;
    return rule.hurdles.flatMap(({ goal, outcome }, index): PointEntry[] => {
      // The threshold grows across the hurdles, while the sum of the orders starts again for each.
      // With harvest orders of $40 and $65, the first hurdle (30) falls at the first order, the
      // second (100) at the second order with 105, and the third (160) stays open.
      needed += goal;
      let reached = 0;
      // The search stops at the first order that reaches the threshold, so its time is the moment
      // of winning. This relies on the steps being sorted oldest first.
      const step = steps.find(({ count }) => {
        reached += count;
        return reached >= needed;
      });
      if (!step || outcome === 0) return [];
      return [{ id: `${rule.id}-${index}`, at: step.at, type: 'EARNED', value: outcome, source: 'OFFER_COMPLETION' }];
    });
  });
}

function challengeView(rule: ChallengeRule, customer: Customer, orders: readonly PlacedOrder[], context: ApiContext) {
  const now = context.world.clock.now();
  const { id, theme, period, progressType } = rule;
  const goal = rule.hurdles.reduce((sum, hurdle) => sum + hurdle.goal, 0);
  // Rounds down to whole dollars for display. The goals are whole numbers, so this can't change
  // whether one is reached.
  const total = Math.floor(stepsOf(rule, customer, orders, now).reduce((sum, { count }) => sum + count, 0));
  const isUnlimited = theme === 'UNLIMITED';
  // An unlimited challenge starts over after each win, so its progress is a remainder; the others
  // stop at the goal. With a goal of 1 the remainder stays 0, and the wins are counted in
  // achieved.
  const progress = isUnlimited ? total % goal : Math.min(total, goal);
  const begun = total > 0 ? 'IN_PROGRESS' : 'STARTED';
  const taken = !isUnlimited && total >= goal ? 'COMPLETED' : begun;
  let before = 0;
  const hurdleBehaviors = rule.hurdles.map((hurdle) => {
    // Cuts this hurdle's share out of the whole progress: $85 in the harvest run gives 30 of 30,
    // 55 of 70 and 0 of 60.
    const own = Math.min(Math.max(progress - before, 0), hurdle.goal);
    before += hurdle.goal;
    return { ...hurdle, progress: own, achieved: own === hurdle.goal ? 1 : 0 };
  });
  return {
    __typename: 'Challenge',
    id,
    title: rule.title,
    descriptiveTitle: rule.descriptiveTitle,
    status: startOf(rule, customer, now) ? taken : 'NOT_STARTED',
    progressType,
    goal,
    progress,
    percentageCompleted: Math.round((progress / goal) * 100),
    progressCopy: progressType === 'Step' ? `${progress} of ${goal} orders` : `$${goal - progress} to go`,
    achieved: Math.floor(total / goal),
    multipleBehaviorDetails: theme === 'HURDLE' ? { __typename: 'HurdleBehaviorDetails', hurdleBehaviors } : null,
    themeV2: theme,
    theme: theme === 'FLASH' ? 'FLASH' : 'DEFAULT',
    expirationDate: period ? periods[period].endOf(now).toISOString() : null,
    celebrationCopy: rule.celebrationCopy,
    legalTerms: rule.legalTerms,
    permalink: `/rewards?challengeId=${id}&optIn=true`,
    assetUrl: pictureAddress(context, 'product', rule.picture).url,
  };
}

export function challengeViews(customer: Customer, orders: readonly PlacedOrder[], context: ApiContext) {
  return challengeRules.map((rule) => challengeView(rule, customer, orders, context));
}
