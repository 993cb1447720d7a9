import { useEffect, useState } from 'react';

import { flagService, type TargetingContext } from '@/services/flags/flagService';
import { settleWithin } from '@/services/outside/settleWithin';

import { CONFIG } from './CONFIG';

/**
 * Asks the flag service for the values of whoever holds the phone, and says how far the service has come. It starts
 * with a guest's values, while the app still finds out who that is.
 */
export function useFlagTargeting() {
  const [context, setTargetingContext] = useState<TargetingContext>();
  const [isReady, setIsReady] = useState(false);
  const [isTargetingContextSet, setIsTargetingContextSet] = useState(false);
  // One limit for both waits: a service that can't be reached holds up the start once, not twice.
  const [deadline] = useState(() => Date.now() + CONFIG.INIT_TIMEOUT_IN_SECONDS * 1000);

  useEffect(() => {
    const patience = Math.max(0, deadline - Date.now());
    settleWithin(patience, flagService.identify(context ?? {})).then(() => {
      setIsReady(true);
      if (context) setIsTargetingContextSet(true);
    });
  }, [context, deadline]);

  return { isReady, isTargetingContextSet, setTargetingContext };
}
