import { getEnvVars } from '@/common/settings/getEnvVars';
import { hideSecrets } from '@/common/text/hideSecrets';
import { createListener, silenceFailures } from '@/services/outside/listeningServices';

import { connectDatadog } from './connectDatadog';
import type { SessionReplayOptions } from './SessionReplay';

export interface DatadogConfiguration {
  applicationId?: string;
  clientToken?: string;
  env?: string;
  serviceName: string;
  version?: string;
  /** The region in which the company keeps the data, as "datadoghq.eu". */
  site?: string;
}

export interface DatadogOptions {
  /**
   * Browsers trace requests to addresses with these beginnings. The requests then have additional headers, and fail if
   * the server doesn't allow those.
   */
  firstPartyHosts?: readonly string[];
  sessionSampleRate: number;
  resourceTraceSampleRate: number;
}

/** The monitoring of errors, actions and views in real sessions. */
export interface Datadog {
  init(configuration: DatadogConfiguration, options: DatadogOptions): Promise<void>;
  enableSessionReplay(options: SessionReplayOptions): Promise<void>;
  /** The id is empty for a guest. */
  setUser(id: string, isEmployee: boolean): Promise<void>;
  logError(message: string, context?: object): Promise<void>;
  addAction(name: string, context?: object): Promise<void>;
  startView(key: string, name: string): Promise<void>;
  stopView(key: string): Promise<void>;
}

const listener: Datadog = createListener('Datadog', [
  'init',
  'enableSessionReplay',
  'setUser',
  'logError',
  'addAction',
  'startView',
  'stopView',
]);

const { DD_RUM_APPLICATION_ID, DD_RUM_CLIENT_TOKEN } = getEnvVars();

// Replays stay disconnected: they would show addresses and allergies.
const client = silenceFailures<Datadog>(
  DD_RUM_APPLICATION_ID && DD_RUM_CLIENT_TOKEN
    ? { ...connectDatadog(), enableSessionReplay: listener.enableSessionReplay }
    : listener,
);

export const datadog: Datadog = {
  ...client,
  logError: (message, context) => client.logError(hideSecrets(message), hideSecrets(context)),
  addAction: (name, context) => client.addAction(name, hideSecrets(context)),
};
