import { logger } from '@/common/logger/logger';
import { checkIfInDevelopmentClient } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import { describePropertyForLog } from '@/services/outside/personalData';

export const MIXPANEL_USER_PROPERTY_NAMES = {
  name: '$name',
  email: '$email',
  trackingUuid: '$braze_external_id',
  appVersion: 'app_version',
} as const;

interface MixpanelClient {
  start(): Promise<void>;
  identify(id: string): Promise<void>;
  reset(): Promise<void>;
  registerSuperProperties(properties: object): Promise<void>;
  setUserProperties(properties: object): Promise<void>;
  track(name: string, payload?: object): Promise<void>;
}

export const mixpanelLogger = logger.extend('Mixpanel');

logger.disable('Mixpanel');

const client: MixpanelClient = silenceFailures(
  createListener('Mixpanel', ['start', 'identify', 'reset', 'registerSuperProperties', 'setUserProperties', 'track']),
);

/** Without a project, and inside the development client, nothing may reach the company: "skip" marks those calls. */
function log(line: string): void {
  const isSkipped = !getEnvVars().MIXPANEL_PROJECT_TOKEN || checkIfInDevelopmentClient();
  mixpanelLogger.info(isSkipped ? `skip ${line}` : line);
}

/** The analytics service that hears of every event. None of this ever fails. */
export const mixpanel = {
  initialize(): Promise<void> {
    log('initialize()');
    return client.start();
  },
  identify(id: string): Promise<void> {
    log(`identify(${id})`);
    return client.identify(id);
  },
  reset(): Promise<void> {
    log('reset()');
    return client.reset();
  },
  setSuperProperty(name: string, value: unknown): Promise<void> {
    log(`setSuperProperty(${describePropertyForLog(name, value)})`);
    return client.registerSuperProperties({ [name]: value });
  },
  setUserProperty(name: string, value: unknown): Promise<void> {
    log(`setUserProperty(${describePropertyForLog(name, value)})`);
    return client.setUserProperties({ [name]: value });
  },
  track(name: string, payload?: object): Promise<void> {
    log(`track(${name}, …)`);
    return client.track(name, payload);
  },
};

/** For what must reach analytics without the telemetry provider, such as a crash above it. */
export function useMixpanel(): typeof mixpanel {
  return mixpanel;
}
