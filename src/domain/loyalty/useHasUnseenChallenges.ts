import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';

import { useHasUnseenChallengesQuery } from './HasUnseenChallenges.generated';
import { useLoyaltyProfileIdQuery } from './LoyaltyProfileId.generated';

/** Whether there are challenges that the customer hasn't looked at yet. */
export function useHasUnseenChallenges(requestPolicy: RequestPolicy = 'cache-only'): boolean {
  const isMember = useLoyaltyProfileId() !== null;
  const [{ data }] = useHasUnseenChallengesQuery({ requestPolicy, pause: !isMember });
  return isMember && Boolean(data?.hasUnseenChallenges?.hasUnseenChallenges);
}

/** The customer's number in the loyalty programme; null for a guest, and for who hasn't joined. */
export function useLoyaltyProfileId({ requestPolicy = 'cache-first' }: { requestPolicy?: RequestPolicy } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data }] = useLoyaltyProfileIdQuery({ requestPolicy, pause: !isLoggedIn });
  return (isLoggedIn && data?.loyaltyProfile?.loyaltyId) || null;
}
