import { logger } from '@/common/logger/logger';
import { createListener, silenceFailures } from '@/services/outside/listeningServices';
import { describeForLog } from '@/services/outside/personalData';

interface GoogleAnalyticsClient {
  logEvent(name: string, parameters: object): Promise<void>;
  resetAnalyticsData(): Promise<void>;
}

/** An event. `event` is its name; all other fields are parameters. */
export interface GoogleAnalyticsEvent {
  event: string;
  [parameter: string]: unknown;
}

export const googleAnalyticsLogger = logger.extend('GoogleAnalytics');

const client: GoogleAnalyticsClient = silenceFailures(
  createListener('Google Analytics', ['logEvent', 'resetAnalyticsData']),
);

export const googleAnalytics = {
  /** The service starts without a call. */
  async initialize(): Promise<void> {},
  track({ event, ...parameters }: GoogleAnalyticsEvent): Promise<void> {
    googleAnalyticsLogger.info(`track(${describeForLog({ event, ...parameters })})`);
    return client.logEvent(event, parameters);
  },
  resetAnalyticsData: client.resetAnalyticsData,
};
