import { useIsFocused } from 'expo-router';

import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';

import { useLoyaltyPointsQuery } from './LoyaltyPoints.generated';

/** What the customer can spend on rewards, once it is known; 0 for a guest. Read anew when the screen gets focus. */
export function useLoyaltyAvailablePoints(): number | undefined {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const [{ data }] = useLoyaltyPointsQuery({
    requestPolicy: 'cache-and-network',
    pause: !isLoggedIn || !isFocused,
  });
  if (!isLoggedIn) return 0;
  return data && (data.loyaltyProfile?.points?.available ?? 0);
}
