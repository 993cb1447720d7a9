import { createContext } from 'react';

import type { CustomerView } from './useCustomerData';
import type { SignOut } from './useSignOut';

export const CustomerContext = createContext<(CustomerView & SignOut) | undefined>(undefined);
