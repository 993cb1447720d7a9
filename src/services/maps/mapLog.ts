import { logger } from '@/common/logger/logger';

/** `initializeRadarIfNeeded` switches this scope off: a developer who misses a map switches it on. */
export const mapLog = logger.extend('Map');
