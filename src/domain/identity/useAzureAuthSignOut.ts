import { useCustomer } from '@/domain/customer/customer';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { config } from '@/services/identity/config';
import { endProviderSession } from '@/services/identity/endProviderSession';

import { useEndSession } from './useEndSession';
import { useShouldPreferEphemeralSession } from './useShouldPreferEphemeralSession';

/** Signs out a customer who signed in through the browser: at the order API, in the app, and in the browser. */
export function useAzureAuthSignOut(): () => Promise<void> {
  const { track } = useTelemetry();
  const { signOut } = useCustomer();
  const endSession = useEndSession();
  const shouldPreferEphemeralSession = useShouldPreferEphemeralSession();

  return async () => {
    if (!(await signOut())) return;
    await endSession();
    // With this flag, the next sign-in asks for the account anyway, so the browser needs no sign-out.
    if (shouldPreferEphemeralSession) return;
    try {
      const { type } = await endProviderSession(config.logoutRedirectUri);
      if (type === 'success') track('azure-ad.logout.success');
    } catch (error) {
      track('azure-ad.logout.failure', { systemError: String(error) });
    }
  };
}
