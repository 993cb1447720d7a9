import { logger } from '@/common/logger/logger';
import { checkIfMayInvent, createRecorder } from '@/services/outside/listeningServices';
import { getSandboxUrl } from '@/services/outside/requests';

interface RadarConversion {
  name: string;
  /** Dollars. */
  revenue?: number;
  metadata: Readonly<Record<string, string>>;
}

/** Where the guest came to or left, as Radar words it. */
export type RadarEvent = Readonly<Record<string, unknown>>;

interface RadarClient {
  getPublishableKey(): Promise<string | undefined>;
  /** Where Radar answers, without a slash at the end. */
  getHost(): Promise<string>;
  initialize(publishableKey: string, options: { autoHandleNotificationDeepLinks: boolean }): Promise<void>;
  setLogLevel(level: 'error'): Promise<void>;
  getPermissionsStatus(): Promise<string>;
  /** Tells Radar once where the guest is. */
  trackOnce(): Promise<{ status: string; events?: readonly RadarEvent[] }>;
  logConversion(conversion: RadarConversion): Promise<void>;
  setUserId(userId: string): Promise<void>;
  addTags(tags: readonly string[]): Promise<void>;
  removeTags(tags: readonly string[]): Promise<void>;
}

const record = createRecorder('Radar');

let heldKey: string | undefined;

export const radarClient: RadarClient = {
  getPublishableKey: async () => heldKey,
  getHost: async () => (heldKey ? 'https://api.radar.io' : getSandboxUrl('/').origin),
  initialize: async (publishableKey, options) => {
    heldKey = publishableKey;
    await record('initialize')(options);
  },
  setLogLevel: record('setLogLevel'),
  // It never looks where the guest is, so it needs nobody's permission.
  getPermissionsStatus: async () => (checkIfMayInvent() ? 'GRANTED_FOREGROUND' : 'UNKNOWN'),
  trackOnce: async () => {
    await record('trackOnce')();
    return { status: 'SUCCESS', events: [] };
  },
  logConversion: record('logConversion'),
  setUserId: record('setUserId'),
  addTags: record('addTags'),
  removeTags: record('removeTags'),
};

const log = logger.extend('Map');

logger.disable('Map');

/** The first key counts. A failure is logged and nothing more: whoever waits for this goes on either way. */
export async function initializeRadarIfNeeded(publishableKey: string): Promise<void> {
  try {
    if (!(await radarClient.getPublishableKey())) {
      await radarClient.initialize(publishableKey, { autoHandleNotificationDeepLinks: true });
    }
    await radarClient.setLogLevel('error');
  } catch (error) {
    log.error('Failed to start Radar', error);
  }
}

const subscribed = ['marketing_push_subscribed'];

/** Radar sends its marketing messages to guests with this tag. */
export function setRadarMarketingPushSubscribed(isSubscribed: boolean): Promise<void> {
  return isSubscribed ? addRadarTags(subscribed) : removeRadarTags(subscribed);
}

export function addRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to add Radar tags', () => radarClient.addTags(tags));
}

export function removeRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to remove Radar tags', () => radarClient.removeTags(tags));
}

export function setRadarUserId(userId: string): Promise<void> {
  return tellRadar('Failed to set Radar user ID', () => radarClient.setUserId(userId));
}

const tellRadarLog = logger.extend('Radar');

logger.disable('Radar');

/** Runs what nobody waits for. A failure is logged and nothing more. */
async function tellRadar(failure: string, tell: () => Promise<void>): Promise<void> {
  try {
    await tell();
  } catch (error) {
    tellRadarLog.error(failure, error);
  }
}

export function trackRadarMenuViewed(restaurantSlug: string): Promise<void> {
  const conversion = { name: 'menu_viewed', metadata: { restaurantSlug } };
  return tellRadar('Failed to log a Radar conversion', () => radarClient.logConversion(conversion));
}

/** The revenue is in dollars. */
export function trackRadarOrderPlaced(orderId: string, orderType: string, revenue: number): Promise<void> {
  const conversion = { name: 'order_placed', revenue, metadata: { orderId, orderType } };
  return tellRadar('Failed to log a Radar conversion', () => radarClient.logConversion(conversion));
}

/** Where the map's style is. Radar's own key counts, if it has one. */
export async function createRadarStyleURL(publishableKey: string, styleName = 'radar-default-v1'): Promise<string> {
  const host = await radarClient.getHost();
  const key = (await radarClient.getPublishableKey()) ?? publishableKey;
  return `${host}/maps/styles/${styleName}?publishableKey=${key}`;
}
