import { useEffect, useRef, useState } from 'react';

import { logger } from '@/common/logger/logger';
import { useOrderAppFonts } from '@/plinth/theme/useOrderAppFonts';
import { datadog } from '@/services/monitoring/datadog';

/** How long the app waits for its typefaces. A later one replaces the system's typeface when it arrives. */
const PATIENCE_MS = 5000;

/** Whether the app can show its texts. A typeface that fails to load is reported, and doesn't stop the start. */
export function useAppFonts(): boolean {
  const [isLoaded, error] = useOrderAppFonts();
  const [isPatient, setIsPatient] = useState(true);
  const isReported = useRef(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsPatient(false), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);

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

  return isLoaded || error !== null || !isPatient;
}
