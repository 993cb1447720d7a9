import { createContext } from 'react';

import type { ApiErrorHandler, ApiLogOutHandler } from './errors/ApiHandlers';

export interface ApiClientContextValue {
  registerApiErrorTracker: (handler: ApiErrorHandler) => void;
  registerApiLogOutHandler: (handler: ApiLogOutHandler) => void;
  /** Replaces the client and forgets everything that the API has told it, on the device too. */
  resetClient: () => Promise<void>;
}

export const ApiClientContext = createContext<ApiClientContextValue | undefined>(undefined);
