import { createContext, type PropsWithChildren, useContext } from 'react';

import type { CustomerRecord } from '@/services/outside/personalData';

import { braze } from './braze';
import { InAppMessageQueue } from './InAppMessageQueue';

const messaging = {
  ...braze,
  /** The messaging service only knows customers. For a guest, nothing changes. */
  async syncCustomer(customer: CustomerRecord): Promise<void> {
    if (customer.id) await braze.changeUser(customer);
  },
};

const BrazeContext = createContext<typeof messaging | undefined>(undefined);

/** Gives components access to the messaging service. The value never changes while the app runs. */
export function BrazeProvider({ children }: PropsWithChildren) {
  return (
    <BrazeContext value={messaging}>
      {children}
      <InAppMessageQueue />
    </BrazeContext>
  );
}

export function useBraze(): typeof messaging {
  const context = useContext(BrazeContext);
  if (!context) throw new Error('useBraze must be used within a <BrazeProvider>');
  return context;
}
