import type { BagRewardsFragment } from './BagRewards.generated';

/** A reward that is earned already, or that costs points. `__typename` tells which. */
export type BagRewardEntry =
  | NonNullable<BagRewardsFragment['availableRewards']>[number]
  | NonNullable<BagRewardsFragment['eligiblePointRewards']>[number];

/** Lists the rewards that the customer can apply to the cart, earned ones first. */
export function listRewards(cart: BagRewardsFragment | null): BagRewardEntry[] {
  return [...(cart?.availableRewards ?? []), ...(cart?.eligiblePointRewards ?? [])];
}
