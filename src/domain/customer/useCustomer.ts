import { useContext } from 'react';

import { CustomerContext } from './CustomerContext';
import type { CustomerView } from './useCustomerData';
import type { SignOut } from './useSignOut';

/** The current customer and the way to sign out. */
export function useCustomer(): CustomerView & SignOut {
  const customer = useContext(CustomerContext);
  if (!customer) throw new Error('useCustomer must be used within a <CustomerProvider>');
  return customer;
}
