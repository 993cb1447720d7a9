import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

import { useAuthState } from './useAuthState';

/** The customer as fetched at the sign-in. Screens want `useCustomer`, which follows later changes. */
export function useCustomerData(): CustomerDataFragment | undefined {
  return useAuthState((state) => state.context.currentCustomer);
}
