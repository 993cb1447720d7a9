import { createRecorder } from '@/services/outside/createRecorder';
import { getSandboxUrl } from '@/services/outside/getSandboxUrl';

export interface RadarConversion {
  name: string;
  /** Dollars. */
  revenue?: number;
  metadata: Readonly<Record<string, string>>;
}

/** Where the guest came to or left, as Radar words it. */
export type RadarEvent = Readonly<Record<string, unknown>>;

export interface RadarClient {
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
  getPermissionsStatus: async () => 'GRANTED_FOREGROUND',
  trackOnce: async () => {
    await record('trackOnce')();
    return { status: 'SUCCESS', events: [] };
  },
  logConversion: record('logConversion'),
  setUserId: record('setUserId'),
  addTags: record('addTags'),
  removeTags: record('removeTags'),
};
