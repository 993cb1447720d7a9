import { getEnvVars } from '@/common/settings/getEnvVars';
import { getPhoneSystem } from '@/device/platform/platform';

import { datadog } from './datadog';
import { SessionReplay } from './SessionReplay';

const settings = getEnvVars();

// An empty text would match every address.
const firstPartyHosts = settings.DD_FIRST_PARTY_HOSTS?.split(',').filter(Boolean);

/** Starts the monitoring. The app doesn't wait for it, and a failure has no effect. */
export async function initDatadog(): Promise<void> {
  await datadog.init(
    {
      site: settings.DD_SITE,
      applicationId: settings.DD_RUM_APPLICATION_ID,
      clientToken: settings.DD_RUM_CLIENT_TOKEN,
      env: settings.DD_RUM_ENVIRONMENT,
      serviceName: `order-app-${getPhoneSystem()}`,
      version: settings.APP_VERSION_DATADOG,
    },
    { firstPartyHosts, sessionSampleRate: 100, resourceTraceSampleRate: 100 },
  );
  await SessionReplay.enable({ replaySampleRate: 100 });
}
