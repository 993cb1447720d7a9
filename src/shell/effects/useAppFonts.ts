import { useEffect, useRef } from 'react';

import { logger } from '@/common/logger/logger';
import { useOrderAppFonts } from '@/plinth/theme/useOrderAppFonts';
import { datadog } from '@/services/monitoring/datadog';

/** Whether the app may show its texts: a typeface that fails is reported, and never holds up the start. */
export function useAppFonts(): boolean {
  const [isLoaded, error] = useOrderAppFonts();
  const isReported = useRef(false);

  useEffect(() => {
    if (error && !isReported.current) {
      isReported.current = true;
      datadog.logError(JSON.stringify({ name: error.name, message: error.message }));
      logger.error('A typeface failed to load. Restart the app to see its texts as designed.', error);
    }
    if (!error && isReported.current) {
      isReported.current = false;
      logger.info(`Font error resolved!${isLoaded ? ' Fonts loaded' : ''}`);
    }
  }, [isLoaded, error]);

  return isLoaded || error !== null;
}
