import { logger } from '@/common/logger/logger';
import { checkIfMayInvent, createRecorder } from '@/services/outside/listeningServices';
import { getSandboxUrl } from '@/services/outside/requests';

export interface RadarConversion {
  name: string;
  /** In dollars. */
  revenue?: number;
  metadata: Readonly<Record<string, string>>;
}

/** A place that the guest has entered or left, in Radar's own format. */
export type RadarEvent = Readonly<Record<string, unknown>>;

interface RadarClient {
  getPublishableKey(): Promise<string | undefined>;
  /** Radar's address, without a slash at the end. */
  getHost(): Promise<string>;
  initialize(publishableKey: string, options: { autoHandleNotificationDeepLinks: boolean }): Promise<void>;
  setLogLevel(level: 'error'): Promise<void>;
  getPermissionsStatus(): Promise<string>;
  /** Reports the guest's position to Radar once. */
  trackOnce(): Promise<{ status: string; events?: readonly RadarEvent[] }>;
  logConversion(conversion: RadarConversion): Promise<void>;
  /** Without an id, what follows counts for a guest. */
  setUserId(userId?: string): Promise<void>;
  addTags(tags: readonly string[]): Promise<void>;
  removeTags(tags: readonly string[]): Promise<void>;
}

const record = createRecorder('Radar');

let heldKey: string | undefined;
let heldUserId: string | undefined;

/** What only geofencing needs. It loads when the app first wants to know whether it may look where the guest is. */
let connection: Promise<ReturnType<typeof import('./connectRadar').connectRadar>> | undefined;

export const radarClient: RadarClient = {
  getPublishableKey: async () => heldKey,
  getHost: async () => (heldKey ? 'https://api.radar.io' : getSandboxUrl('/').origin),
  initialize: async (publishableKey, options) => {
    heldKey = publishableKey;
    await record('initialize')(options);
  },
  setLogLevel: record('setLogLevel'),
  getPermissionsStatus: async () => {
    const key = heldKey;
    // The stand-in never looks where the guest is, so it needs no permission.
    if (!key) return checkIfMayInvent() ? 'GRANTED_FOREGROUND' : 'UNKNOWN';
    connection ??= import('./connectRadar').then(({ connectRadar }) => connectRadar(key));
    return (await connection).getPermissionsStatus();
  },
  trackOnce: async () => {
    if (connection) return (await connection).trackOnce(heldUserId);
    await record('trackOnce')();
    return { status: 'SUCCESS', events: [] };
  },
  logConversion: async (conversion) => {
    if (connection) await (await connection).logConversion(conversion, heldUserId);
    else await record('logConversion')(conversion);
  },
  setUserId: async (userId) => {
    heldUserId = userId;
    await record('setUserId')(userId);
  },
  // The company's own messages need its package for phones, and only they ask for tags.
  addTags: record('addTags'),
  removeTags: record('removeTags'),
};

const log = logger.extend('Map');

logger.disable('Map');

/** Only the first key is used. A failure is only logged, so the caller can go on. */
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

/** Adds or removes the tag of guests to whom Radar sends marketing messages. */
export function setRadarMarketingPushSubscribed(isSubscribed: boolean): Promise<void> {
  return isSubscribed ? addRadarTags(subscribed) : removeRadarTags(subscribed);
}

export function addRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to add Radar tags', () => radarClient.addTags(tags));
}

export function removeRadarTags(tags: readonly string[]): Promise<void> {
  return tellRadar('Failed to remove Radar tags', () => radarClient.removeTags(tags));
}

export function setRadarUserId(userId?: string): Promise<void> {
  return tellRadar('Failed to set Radar user ID', () => radarClient.setUserId(userId));
}

const tellRadarLog = logger.extend('Radar');

logger.disable('Radar');

/** Runs a task for which the app doesn't wait. A failure is only logged. */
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

/** The address of the map's style. If Radar already has a key, that one is used. */
export async function createRadarStyleURL(publishableKey: string, styleName = 'radar-default-v1'): Promise<string> {
  const host = await radarClient.getHost();
  const key = (await radarClient.getPublishableKey()) ?? publishableKey;
  return `${host}/maps/styles/${styleName}?publishableKey=${key}`;
}
