import { logger } from '@/common/logger/logger';

const log = logger.extend('DEVICE');

/** Runs what the device may refuse to do, and tells whether it did. A refusal is logged here and reaches no caller. */
export async function attempt(name: string, action: () => unknown): Promise<boolean> {
  try {
    await action();
    return true;
  } catch (error) {
    log.warn(`${name} failed`, error);
    return false;
  }
}
