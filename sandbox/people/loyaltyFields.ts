import type { RootFields } from '../order-api/types.ts';
import { rewardViews } from '../rewards/rewardViews.ts';
import { signedInCustomer } from './signedInCustomer.ts';

export const loyaltyFields: RootFields = {
  loyaltyProfile: (_, context) => {
    const customer = signedInCustomer(context);
    const { id, points } = customer;
    const rewards = rewardViews(customer, context);
    return {
      customerId: id,
      loyaltyId: `loyalty-${id}`,
      points: { available: points, pending: 0, total: points },
      tier: { id: 'rewards-base', nameV2: 'REWARDS_BASE', name: 'REWARDS_BASE' },
      rewards: rewards.earned,
      pointsRewards: rewards.forPoints,
    };
  },
  hasUnseenChallenges: (_, context) => {
    signedInCustomer(context);
    return { hasUnseenChallenges: false };
  },
};
