import { useTrackingPermissions } from 'expo-tracking-transparency';

import { getEnvVars } from '@/common/settings/getEnvVars';

/**
 * Whether the person lets the app follow them: "granted", "denied" or "undetermined". Only iOS asks, only once, and only
 * in a build with the service that would follow them.
 */
export function useAppTrackingTransparency(): string | undefined {
  const [consent] = useTrackingPermissions({ request: Boolean(getEnvVars().APPSFLYER_API_KEY) });
  return consent?.status;
}
