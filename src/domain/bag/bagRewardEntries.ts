import type { BagRewardsFragment } from './BagRewards.generated';

/** Earned, or to be had for points; `__typename` tells which. */
export type BagRewardEntry =
  | NonNullable<BagRewardsFragment['availableRewards']>[number]
  | NonNullable<BagRewardsFragment['eligiblePointRewards']>[number];

/** What the customer can apply to the cart, earned rewards first. */
export function listRewards(cart: BagRewardsFragment | null): BagRewardEntry[] {
  return [...(cart?.availableRewards ?? []), ...(cart?.eligiblePointRewards ?? [])];
}
