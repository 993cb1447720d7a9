import { logger } from '@/common/logger/logger';

const log = logger.extend('Radar');
logger.disable('Radar');

/** Runs what nobody waits for. A failure is logged and nothing more. */
export async function tellRadar(failure: string, tell: () => Promise<void>): Promise<void> {
  try {
    await tell();
  } catch (error) {
    log.error(failure, error);
  }
}
