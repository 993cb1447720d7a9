import type { PropsWithChildren } from 'react';

import { CustomerContext } from './CustomerContext';
import { useCustomerData } from './useCustomerData';
import { useSignOut } from './useSignOut';

export function CustomerProvider({ children }: PropsWithChildren) {
  const view = useCustomerData();
  const signOut = useSignOut(view);
  return <CustomerContext value={{ ...view, ...signOut }}>{children}</CustomerContext>;
}
