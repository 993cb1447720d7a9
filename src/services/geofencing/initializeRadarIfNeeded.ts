import { logger } from '@/common/logger/logger';

import { radarClient } from './radarClient';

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
