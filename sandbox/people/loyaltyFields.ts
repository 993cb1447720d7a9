import type { RootFields } from '../order-api/types.ts';
import { signedInCustomer } from './signedInCustomer.ts';

export const loyaltyFields: RootFields = {
  loyaltyProfile: (_, context) => {
    const { id, points } = signedInCustomer(context);
    return {
      customerId: id,
      loyaltyId: `loyalty-${id}`,
      points: { available: points, pending: 0, total: points },
      tier: { id: 'rewards-base', nameV2: 'REWARDS_BASE', name: 'REWARDS_BASE' },
    };
  },
  hasUnseenChallenges: (_, context) => {
    signedInCustomer(context);
    return { hasUnseenChallenges: false };
  },
};
