import { createRecorder } from '@/services/outside/createRecorder';

import type { appsFlyerConfig } from './appsFlyerConfig';

/** Finds out which advertisement brought a guest to the app. Each operation gives back the service's answer. */
export interface AppsFlyerClient {
  start(config: typeof appsFlyerConfig): Promise<unknown>;
  /** Calls the listener whenever the service knows where this installation came from. */
  onInstallConversionData(listener: (data: object) => void): void;
  setCustomerUserId(id: string): Promise<unknown>;
  logEvent(name: string, values: object): Promise<unknown>;
}

const record = createRecorder('AppsFlyer');

export const appsFlyerClient: AppsFlyerClient = {
  start: record('start'),
  onInstallConversionData: (listener) => queueMicrotask(() => listener({ af_status: 'Organic' })),
  setCustomerUserId: record('setCustomerUserId'),
  logEvent: record('logEvent'),
};
