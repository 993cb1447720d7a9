/*
 * Turns a customer's earned rewards and the fixed list of points offers into the two lists that
 * the order API sends. Earned rewards are filtered by the world's clock, while each points offer
 * stays in its list and only the redeemable flag depends on membership and balance.
 */
import { pictureAddress } from '../kitchen/pictureAddress.ts';
import type { ApiContext } from '../order-api/types.ts';
import type { Customer } from '../people/customer.ts';
import { pointsOf } from './points.ts';
import { pointsRules } from './rewardRules.ts';
import { usableRewards } from './rewards.ts';

/** A customer's rewards, as the order API describes them in the cart and in the membership. */
export function rewardViews(customer: Customer, context: ApiContext) {
  // Without a membership the earned list is empty, even if the customer has stored rewards. A
  // reward that expires at exactly this moment is already left out.
  const earned = customer.memberSince ? usableRewards(customer, context.world.clock.now()) : [];
  const { available } = pointsOf(customer, context.world);
  return {
    earned: earned.map(({ id, rule, expiresAt }) => ({
      __typename: 'Reward',
      id,
      name: rule.name,
      rewardType: 'NON_PREMIUM',
      redeemable: true,
      redeemableAt: null,
      expirationDate: expiresAt.toISOString(),
      redemptionChannel: rule.channel ?? 'All',
      terms: rule.terms,
      assetUrl: pictureAddress(context, 'product', rule.picture).url,
    })),
    forPoints: pointsRules.map(({ id, name, points, picture }) => ({
      __typename: 'PointsReward',
      id,
      displayName: name,
      points,
      redeemable: customer.memberSince !== null && points <= available,
      assetUrl: pictureAddress(context, 'product', picture).url,
    })),
  };
}
