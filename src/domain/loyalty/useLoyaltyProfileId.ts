import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';

import { useLoyaltyProfileIdQuery } from './LoyaltyProfileId.generated';

/** The customer's number in the loyalty programme; null for a guest, and for who hasn't joined. */
export function useLoyaltyProfileId({ requestPolicy = 'cache-first' }: { requestPolicy?: RequestPolicy } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data }] = useLoyaltyProfileIdQuery({ requestPolicy, pause: !isLoggedIn });
  return (isLoggedIn && data?.loyaltyProfile?.loyaltyId) || null;
}
