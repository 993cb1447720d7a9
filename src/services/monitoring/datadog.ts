import { createListener, silenceFailures } from '@/services/outside/listeningServices';

import type { SessionReplayOptions } from './SessionReplay';

interface DatadogConfiguration {
  applicationId?: string;
  clientToken?: string;
  env?: string;
  serviceName: string;
  version?: string;
}

interface DatadogOptions {
  /** Requests to these hosts are traced through to the server. */
  firstPartyHosts: readonly string[];
  sessionSampleRate: number;
  resourceTraceSampleRate: number;
}

/** Watches how the app does: errors, actions and views of real sessions. */
export interface Datadog {
  init(configuration: DatadogConfiguration, options: DatadogOptions): Promise<void>;
  enableSessionReplay(options: SessionReplayOptions): Promise<void>;
  /** An empty id is a guest's. */
  setUser(id: string, isEmployee: boolean): Promise<void>;
  logError(message: string, context?: object): Promise<void>;
  addAction(name: string, context?: object): Promise<void>;
  startView(key: string, name: string): Promise<void>;
  stopView(key: string): Promise<void>;
}

export const datadog: Datadog = silenceFailures(
  createListener('Datadog', [
    'init',
    'enableSessionReplay',
    'setUser',
    'logError',
    'addAction',
    'startView',
    'stopView',
  ]),
);
