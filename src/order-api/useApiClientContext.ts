import { useContext } from 'react';

import { ApiClientContext, type ApiClientContextValue } from './apiClient';

export function useApiClientContext(): ApiClientContextValue {
  const context = useContext(ApiClientContext);
  if (!context) throw new Error('useApiClientContext must be used within an <ApiClientProvider />');
  return context;
}
