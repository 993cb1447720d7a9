import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import { useCurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';

import { type CurrentCustomer, emptyCustomer } from './emptyCustomer';

export interface CustomerView {
  customer: CurrentCustomer;
  isFetchingCustomer: boolean;
  isCustomerLoaded: boolean;
}

/** The signed-in customer as the cache has them: it follows every change, and never asks the API. */
export function useCustomerData(): CustomerView {
  const isLoggedIn = useIsLoggedIn();
  const isFetchingCustomer = useIsLoggingIn();
  const [{ data, fetching }] = useCurrentCustomerQuery({ requestPolicy: 'cache-only' });
  // The cache outlives the session: a guest must not see who had the phone before.
  const customer = (isLoggedIn && data?.currentCustomer) || emptyCustomer;
  return { customer, isFetchingCustomer, isCustomerLoaded: Boolean(customer.id) && !fetching };
}
