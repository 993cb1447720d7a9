import { useIsFocused } from 'expo-router';
import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';

import { useCustomerCreditsQuery } from './CustomerCredits.generated';

interface Options {
  requestPolicy?: RequestPolicy;
  shouldRefetchOnFocus?: boolean;
}

/** What the customer has to spend, in cents; nothing for a guest. */
export function useCustomerCredit({ requestPolicy = 'network-only', shouldRefetchOnFocus = false }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const pause = !isLoggedIn || (shouldRefetchOnFocus && !isFocused);
  const [{ data, fetching, stale }, refetch] = useCustomerCreditsQuery({ requestPolicy, pause });
  // A paused query keeps its last answer, also when the customer has gone.
  const customer = isLoggedIn ? data?.currentCustomer : undefined;

  return {
    availableCredit: customer?.availableCredit ?? 0,
    useCredit: customer?.useCredit ?? false,
    credits: customer?.credits ?? [],
    isLoadingCredits: fetching || stale,
    /** Without an answer nobody knows what there is: that is not the same as nothing. */
    isCreditKnown: Boolean(customer),
    refetchCredits() {
      if (isLoggedIn) refetch({ requestPolicy });
    },
  };
}
