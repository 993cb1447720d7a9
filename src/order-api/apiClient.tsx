import { type PropsWithChildren, useState } from 'react';
import { Provider } from 'urql';

import { clearOfflineStorage } from './cache/storage/offlineStorage';
import { createClient } from './createClient';
import type { ApiErrorHandler, ApiHandlers, ApiLogOutHandler } from './errors/ApiHandlers';
import { ApiClientContext } from './useApiClientContext';

/** The app's handlers live as long as the provider. Its client may be replaced meanwhile. */
function createConnection() {
  const handlers: ApiHandlers = { errorHandlerReference: {}, logOutHandlerReference: {} };
  return {
    openClient: () => createClient(handlers),
    registerApiErrorTracker(handler: ApiErrorHandler) {
      handlers.errorHandlerReference.current = handler;
    },
    registerApiLogOutHandler(handler: ApiLogOutHandler) {
      handlers.logOutHandlerReference.current = handler;
    },
  };
}

export function ApiClientProvider({ children }: PropsWithChildren) {
  const [{ openClient, registerApiErrorTracker, registerApiLogOutHandler }] = useState(createConnection);
  const [client, setClient] = useState(openClient);

  async function resetClient() {
    await clearOfflineStorage();
    setClient(openClient());
  }

  return (
    <ApiClientContext value={{ registerApiErrorTracker, registerApiLogOutHandler, resetClient }}>
      <Provider value={client}>{children}</Provider>
    </ApiClientContext>
  );
}
