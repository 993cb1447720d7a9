import { createContext } from 'react';

import type { AuthMachineRef } from './useInitAuthMachine';

/** The machines that the start of the app waits for. */
export interface EssentialMachines {
  authMachineRef: AuthMachineRef;
}

export const EssentialMachinesContext = createContext<EssentialMachines | undefined>(undefined);
