/*
 * Hands the running update machine down the tree; its default of undefined lets the hook throw
 * where no provider is above.
 */
import { createContext, useContext } from 'react';

import type { OtaMachineRef } from './otaMachine';

export const OtaMachineContext = createContext<OtaMachineRef | undefined>(undefined);

export function useOtaMachine(): OtaMachineRef {
  const otaMachineRef = useContext(OtaMachineContext);
  if (!otaMachineRef) throw new Error('useOtaMachine must be used within <OtaMachineProvider />');
  return otaMachineRef;
}
