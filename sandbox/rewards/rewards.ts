import { addDays } from 'date-fns';

import type { Customer, EarnedReward } from '../people/customer.ts';
import { localTime } from '../restaurants/openingHours.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { pointsRules, type RewardRule } from './rewardRules.ts';

/** The parts of an order that decide about a reward. */
export interface RewardedCart {
  restaurant: Restaurant;
  isDelivered: boolean;
  /** Cents. */
  subtotal: number;
  /** One entry a line item, with the price of one dish. */
  dishes: readonly { category: string; price: number }[];
}

/** A discount that the customer can use, earned or paid with points. */
export interface Reward {
  id: string;
  rule: RewardRule;
  /** What it costs in points; null for an earned reward. */
  points: number | null;
}

export type RewardFailure =
  'CHANNEL_RESTRICTION' | 'DAY_RESTRICTION' | 'MISSING_SKU' | 'PRICE_MAXIMUM' | 'PRICE_MINIMUM' | 'TIME_RESTRICTION';

const freeDishes = ({ takesOff }: RewardRule, { dishes }: RewardedCart) =>
  dishes.filter(({ category }) => category === takesOff).map(({ price }) => price);

/** Cents, never more than the dishes cost. Where one dish is free, it is the dearest. */
export function discountOf(rule: RewardRule, cart: RewardedCart): number {
  const amount = typeof rule.takesOff === 'number' ? rule.takesOff : Math.max(0, ...freeDishes(rule, cart));
  return Math.min(amount, cart.subtotal);
}

/** All reasons why an order that is ready at this moment can't use the reward. */
export function failuresOf(rule: RewardRule, cart: RewardedCart, readyAt: Date): RewardFailure[] {
  const { channel, days, beforeHour, minSubtotal = 0, maxSubtotal = Infinity } = rule;
  const { restaurant, isDelivered, subtotal } = cart;
  const ownChannel = restaurant.isOutpost ? 'Outpost' : 'Pickup';
  const time = localTime(restaurant, readyAt);
  const day = (new Date(`${time}Z`).getUTCDay() + 6) % 7;
  const failures: Record<RewardFailure, boolean> = {
    CHANNEL_RESTRICTION: channel !== undefined && channel !== (isDelivered ? 'Delivery' : ownChannel),
    DAY_RESTRICTION: days?.includes(day) === false,
    TIME_RESTRICTION: beforeHour !== undefined && Number(time.slice(11, 13)) >= beforeHour,
    MISSING_SKU: typeof rule.takesOff === 'string' && freeDishes(rule, cart).length === 0,
    PRICE_MINIMUM: subtotal < minSubtotal,
    PRICE_MAXIMUM: subtotal > maxSubtotal,
  };
  return (Object.keys(failures) as RewardFailure[]).filter((failure) => failures[failure]);
}

export function earnReward(customer: Customer, id: string, rule: RewardRule, now: Date): EarnedReward {
  const reward = { id, rule, expiresAt: addDays(now, 30) };
  customer.rewards.push(reward);
  return reward;
}

export const usableRewards = ({ rewards }: Customer, now: Date) => rewards.filter(({ expiresAt }) => expiresAt > now);

/** Finds a reward that the customer has earned, or can buy with points. */
export function findReward({ rewards }: Customer, rewardId: string): Reward | undefined {
  const earned = rewards.find(({ id }) => id === rewardId);
  if (earned) return { ...earned, points: null };
  const rule = pointsRules.find(({ id }) => id === rewardId);
  return rule && { id: rule.id, rule, points: rule.points };
}

export function checkIfExpired({ rewards }: Customer, rewardId: string, now: Date): boolean {
  const expiresAt = rewards.find(({ id }) => id === rewardId)?.expiresAt;
  return expiresAt !== undefined && expiresAt <= now;
}

/** Removes a used reward, since each works for one order. */
export function spendReward(customer: Customer, { id, points }: Reward, at: Date): void {
  if (points) {
    const entry = { id: `${id}-${at.getTime()}`, at, type: 'REDEEMED', value: -points, source: 'ORDER' } as const;
    customer.pointEntries.push(entry);
  }
  customer.rewards = customer.rewards.filter((reward) => reward.id !== id);
}
