import { logger } from '@/common/logger/logger';

import { radarClient } from './radarClient';

const log = logger.extend('Radar');
logger.disable('Radar');

export async function setRadarUserId(userId: string): Promise<void> {
  try {
    await radarClient.setUserId(userId);
  } catch (error) {
    log.error('Failed to set Radar user ID', error);
  }
}
