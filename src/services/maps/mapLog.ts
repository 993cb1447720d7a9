import { logger } from '@/common/logger/logger';

/** `initializeRadarIfNeeded` switches off this scope. A developer who looks for a missing map can switch it on. */
export const mapLog = logger.extend('Map');
