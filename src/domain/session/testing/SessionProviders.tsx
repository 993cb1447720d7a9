import type { PropsWithChildren } from 'react';

import { ApiClientProvider } from '@/order-api/apiClient';

import { EssentialMachinesProvider } from '../EssentialMachinesProvider';

/** The providers that are needed to read who is signed in. */
export function SessionProviders({ children }: PropsWithChildren) {
  return (
    <ApiClientProvider>
      <EssentialMachinesProvider>{children}</EssentialMachinesProvider>
    </ApiClientProvider>
  );
}
