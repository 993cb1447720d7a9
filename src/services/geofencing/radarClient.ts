import { createRecorder } from '@/services/outside/createRecorder';

export interface RadarClient {
  getPublishableKey(): Promise<string | undefined>;
  initialize(publishableKey: string, options: { autoHandleNotificationDeepLinks: boolean }): Promise<void>;
  setLogLevel(level: 'error'): Promise<void>;
  setUserId(userId: string): Promise<void>;
}

const record = createRecorder('Radar');

let heldKey: string | undefined;

export const radarClient: RadarClient = {
  getPublishableKey: async () => heldKey,
  initialize: async (publishableKey, options) => {
    heldKey = publishableKey;
    await record('initialize')(options);
  },
  setLogLevel: record('setLogLevel'),
  setUserId: record('setUserId'),
};
