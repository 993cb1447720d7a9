import { createContext, type PropsWithChildren, useContext } from 'react';

import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { useCurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';

import { type SignOut, useSignOut } from './useSignOut';

export type CurrentCustomer = Partial<CustomerDataFragment>;

/** Takes the customer's place when a guest uses the app. It has no `id`. */
export const emptyCustomer: CurrentCustomer = {};

const CustomerContext = createContext<(CustomerView & SignOut) | undefined>(undefined);

export function CustomerProvider({ children }: PropsWithChildren) {
  const view = useCustomerData();
  const signOut = useSignOut(view);
  return <CustomerContext value={{ ...view, ...signOut }}>{children}</CustomerContext>;
}

/** The current customer and the way to sign out. */
export function useCustomer(): CustomerView & SignOut {
  const customer = useContext(CustomerContext);
  if (!customer) throw new Error('useCustomer must be used within a <CustomerProvider>');
  return customer;
}

interface CustomerView {
  customer: CurrentCustomer;
  isFetchingCustomer: boolean;
  isCustomerLoaded: boolean;
}

/** The signed-in customer as the cache has them: it follows every change, and never asks the API. */
export function useCustomerData(): CustomerView {
  const isLoggedIn = useIsLoggedIn();
  const isFetchingCustomer = useIsLoggingIn();
  const [{ data, fetching }] = useCurrentCustomerQuery({ requestPolicy: 'cache-only' });
  // The cache outlives the session. A guest must not see the previous customer's data.
  const customer = (isLoggedIn && data?.currentCustomer) || emptyCustomer;
  return { customer, isFetchingCustomer, isCustomerLoaded: Boolean(customer.id) && !fetching };
}
