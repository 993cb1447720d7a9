import { useContext } from 'react';

import { GlobalAppStateContext } from './GlobalAppStateContext';
import type { GlobalAppStateRecord } from './GlobalAppStateRecord';

/** The app's long-lived machines. One that nobody runs is absent, as in a test or before its feature is built. */
export function useGlobalAppState(): Partial<GlobalAppStateRecord> {
  const machines = useContext(GlobalAppStateContext);
  if (!machines) throw new Error('cannot be rendered outside the <GlobalAppState />');
  return machines;
}
