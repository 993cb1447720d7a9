import { createContext, useContext } from 'react';

import type { ApiErrorHandler, ApiLogOutHandler } from './errors/ApiHandlers';

interface ApiClientContextValue {
  registerApiErrorTracker: (handler: ApiErrorHandler) => void;
  registerApiLogOutHandler: (handler: ApiLogOutHandler) => void;
  /** Replaces the client, and deletes all data from the API, also on the device. */
  resetClient: () => Promise<void>;
}

export const ApiClientContext = createContext<ApiClientContextValue | undefined>(undefined);

export function useApiClientContext(): ApiClientContextValue {
  const context = useContext(ApiClientContext);
  if (!context) throw new Error('useApiClientContext must be used within an <ApiClientProvider />');
  return context;
}
