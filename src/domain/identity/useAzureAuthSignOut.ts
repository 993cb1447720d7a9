import { useCustomer } from '@/domain/customer/customer';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { config } from '@/services/identity/config';
import { endProviderSession } from '@/services/identity/endProviderSession';

import { useEndSession } from './useEndSession';
import { useShouldPreferEphemeralSession } from './useShouldPreferEphemeralSession';

/** Signs out whoever signed in through the browser: at the order API, in the app, and in the browser too. */
export function useAzureAuthSignOut(): () => Promise<void> {
  const { track } = useTelemetry();
  const { signOut } = useCustomer();
  const endSession = useEndSession();
  const shouldPreferEphemeralSession = useShouldPreferEphemeralSession();

  return async () => {
    if (!(await signOut())) return;
    await endSession();
    // Then the next sign-in asks who it is, whatever the browser remembers.
    if (shouldPreferEphemeralSession) return;
    try {
      const { type } = await endProviderSession(config.logoutRedirectUri);
      if (type === 'success') track('azure-ad.logout.success');
    } catch (error) {
      track('azure-ad.logout.failure', { systemError: String(error) });
    }
  };
}
