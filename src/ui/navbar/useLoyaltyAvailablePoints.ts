import { useIsFocused } from 'expo-router';

import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';

import { useLoyaltyPointsQuery } from './LoyaltyPoints.generated';

/** What the customer can spend on rewards; 0 for a guest and until it is known. Read anew when the screen gets focus. */
export function useLoyaltyAvailablePoints(): number {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const [{ data }] = useLoyaltyPointsQuery({
    requestPolicy: 'cache-and-network',
    pause: !isLoggedIn || !isFocused,
  });
  return (isLoggedIn && data?.loyaltyProfile?.points?.available) || 0;
}
