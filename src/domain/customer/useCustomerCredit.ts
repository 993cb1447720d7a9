import { useIsFocused } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';

import { useCustomerCreditsQuery } from './CustomerCredits.generated';

interface Options {
  requestPolicy?: RequestPolicy;
  shouldRefetchOnFocus?: boolean;
}

/** The customer's credit in cents; a guest has none. */
export function useCustomerCredit({ requestPolicy = 'network-only', shouldRefetchOnFocus = false }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const pause = !isLoggedIn || (shouldRefetchOnFocus && !isFocused);
  const [{ data, fetching, stale }, refetch] = useCustomerCreditsQuery({ requestPolicy, pause });
  // A paused query keeps its last answer, even after the customer has signed out.
  const customer = isLoggedIn ? data?.currentCustomer : undefined;

  return {
    availableCredit: customer?.availableCredit ?? 0,
    useCredit: customer?.useCredit ?? false,
    credits: customer?.credits ?? [],
    isLoadingCredits: fetching || stale,
    /** Without its list, the credit is unknown. That isn't the same as 0. */
    isCreditKnown: Boolean(customer?.credits),
    refetchCredits() {
      if (isLoggedIn) refetch({ requestPolicy });
    },
  };
}
