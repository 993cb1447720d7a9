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
export function useLoyaltyProfileId(options: { requestPolicy?: RequestPolicy } = {}) {
  return useMembership(options).loyaltyId;
}

/** The same for who has to tell "not known yet" from "there is none", and may want to ask again. */
export function useMembership({ requestPolicy = 'cache-first' }: { requestPolicy?: RequestPolicy } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, error, fetching, stale }, ask] = useLoyaltyProfileIdQuery({ requestPolicy, pause: !isLoggedIn });
  const loyaltyId = (isLoggedIn && data?.loyaltyProfile?.loyaltyId) || null;
  return {
    loyaltyId,
    // An answer that is stale may lack the number only because another query brought the rest of the profile.
    isLoyaltyIdSettled: isLoggedIn && !fetching && !stale && (data ?? error) !== undefined,
    // The cache would only repeat that there is none.
    refetchLoyaltyId: () => ask({ requestPolicy: 'network-only' }),
  };
}
