import { logger } from '@/common/logger/logger';

const log = logger.extend('DEVICE');

/** Runs an action that the device may refuse, and returns whether it worked. A refusal is logged, not thrown. */
export async function attempt(name: string, action: () => unknown): Promise<boolean> {
  try {
    await action();
    return true;
  } catch (error) {
    log.warn(`${name} failed`, error);
    return false;
  }
}
