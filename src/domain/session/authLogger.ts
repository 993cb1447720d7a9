import { logger } from '@/common/logger/logger';

export const authLogger = logger.extend('AUTH');
