import { logger } from '@/common/logger/logger';

const scope = 'Reorder';

/** Writes nothing until a developer enables its scope. */
export const reorderLogger = logger.extend(scope);

logger.disable(scope);
