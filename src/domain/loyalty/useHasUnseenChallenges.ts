import type { RequestPolicy } from 'urql';

import { useHasUnseenChallengesQuery } from './HasUnseenChallenges.generated';
import { useLoyaltyProfileId } from './useLoyaltyProfileId';

/** Whether there are challenges that the customer hasn't looked at yet. */
export function useHasUnseenChallenges(requestPolicy: RequestPolicy = 'cache-only'): boolean {
  const isMember = useLoyaltyProfileId() !== null;
  const [{ data }] = useHasUnseenChallengesQuery({ requestPolicy, pause: !isMember });
  return isMember && Boolean(data?.hasUnseenChallenges?.hasUnseenChallenges);
}
