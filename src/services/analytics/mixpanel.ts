import { logger } from '@/common/logger/logger';
import { checkIfInDevelopmentClient } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { hideSecrets } from '@/common/text/hideSecrets';
import { askConsent } from '@/services/consent/consent';
import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import { describePropertyForLog } from '@/services/outside/personalData';

export const MIXPANEL_USER_PROPERTY_NAMES = {
  name: '$name',
  email: '$email',
  trackingUuid: '$braze_external_id',
  appVersion: 'app_version',
} as const;

export interface MixpanelClient {
  /** Sends what an earlier run of the app has left. */
  start(): Promise<void>;
  /** Forgets the customer of an earlier run, if there is one. */
  startAsGuest(): Promise<void>;
  identify(id: string): Promise<void>;
  reset(): Promise<void>;
  registerSuperProperties(properties: object): Promise<void>;
  setUserProperties(properties: object): Promise<void>;
  track(name: string, payload?: object, time?: number): Promise<void>;
}

export const mixpanelLogger = logger.extend('Mixpanel');

logger.disable('Mixpanel');

const { MIXPANEL_PROJECT_TOKEN } = getEnvVars();

const listener: MixpanelClient = createListener('Mixpanel', [
  'start',
  'startAsGuest',
  'identify',
  'reset',
  'registerSuperProperties',
  'setUserProperties',
  'track',
]);

const client = silenceFailures(
  MIXPANEL_PROJECT_TOKEN && !checkIfInDevelopmentClient() ? openLate(MIXPANEL_PROJECT_TOKEN) : listener,
);

/** The client is loaded with the first call. The calls reach it in their order, the events with their own time. */
function openLate(token: string): MixpanelClient {
  let opened: Promise<MixpanelClient> | undefined;
  const open = async () => {
    opened ??= import('./openMixpanel').then(({ openMixpanel }) => openMixpanel(token));
    const loaded = await opened;
    return (await askConsent('measurement')) ? loaded : listener;
  };
  return {
    start: async () => (await open()).start(),
    startAsGuest: async () => (await open()).startAsGuest(),
    identify: async (id) => (await open()).identify(id),
    reset: async () => (await open()).reset(),
    registerSuperProperties: async (properties) => (await open()).registerSuperProperties(properties),
    setUserProperties: async (properties) => (await open()).setUserProperties(properties),
    track: async (name, payload, time = Date.now()) => (await open()).track(name, payload, time),
  };
}

/** Without a token, or in the development client, no call reaches the company. The log marks those with "skip". */
function log(line: string): void {
  const isSkipped = !getEnvVars().MIXPANEL_PROJECT_TOKEN || checkIfInDevelopmentClient();
  mixpanelLogger.info(isSkipped ? `skip ${line}` : line);
}

/** The analytics service that gets every event. Its functions never fail. */
export const mixpanel = {
  initialize(): Promise<void> {
    log('initialize()');
    return client.start();
  },
  /** A session may have ended while the app was closed. The guest's events must not count for that customer. */
  startAsGuest(): Promise<void> {
    log('startAsGuest()');
    return client.startAsGuest();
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
    return client.registerSuperProperties(hideSecrets({ [name]: value }));
  },
  setUserProperty(name: string, value: unknown): Promise<void> {
    log(`setUserProperty(${describePropertyForLog(name, value)})`);
    return client.setUserProperties(hideSecrets({ [name]: value }));
  },
  track(name: string, payload?: object): Promise<void> {
    log(`track(${name}, …)`);
    return client.track(name, hideSecrets(payload));
  },
};

/** For events that can't go through the telemetry provider, such as a crash above it. */
export function useMixpanel(): typeof mixpanel {
  return mixpanel;
}
