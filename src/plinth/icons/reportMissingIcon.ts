import { logger } from '@/common/logger/logger';

const reported = new Set<string>();

/** While developing, says once for each name that no drawing has it. */
export function reportMissingIcon(name: string): void {
  if (!__DEV__ || reported.has(name)) return;
  reported.add(name);
  logger.warn(`There is no icon named "${name}"`);
}
