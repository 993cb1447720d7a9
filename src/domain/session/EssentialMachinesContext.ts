import { createContext } from 'react';

import type { AuthMachineRef } from './useInitAuthMachine';

/** The machines that the start of the app waits for. Their topics add them here by declaration merging. */
export interface EssentialMachines {
  authMachineRef: AuthMachineRef;
}

export const EssentialMachinesContext = createContext<EssentialMachines | undefined>(undefined);
