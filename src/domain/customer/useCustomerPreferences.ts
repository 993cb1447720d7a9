import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';

import { useGetPreferencesQuery } from './CustomerPreferences.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

/** What the signed-in customer does not eat. */
export function useCustomerPreferences({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching }] = useGetPreferencesQuery({ requestPolicy, pause: pause || !isLoggedIn });
  return { preferences: isLoggedIn ? data?.getPreferences : undefined, isLoadingPreferences: fetching };
}
