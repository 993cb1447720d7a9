import './startServices';

import { ApiClientProvider } from '@/order-api/apiClient';
import { ErrorBoundary } from '@/ui/error/ErrorBoundary';

import { App } from './App';
import { LaunchGate } from './LaunchGate';
import { Providers } from './Providers';
import { RouterStack } from './RouterStack';

/** The way from the start to the first screen, from the outside in. */
export function RootLayout() {
  return (
    <ErrorBoundary>
      <ApiClientProvider>
        <LaunchGate>
          <Providers>
            <App>
              <RouterStack />
            </App>
          </Providers>
        </LaunchGate>
      </ApiClientProvider>
    </ErrorBoundary>
  );
}
