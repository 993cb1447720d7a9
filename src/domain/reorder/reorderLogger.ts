import { logger } from '@/common/logger/logger';

const scope = 'Reorder';

/** Silent until somebody who follows a reorder enables its scope. */
export const reorderLogger = logger.extend(scope);

logger.disable(scope);
