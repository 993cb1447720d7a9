import { createContext, type PropsWithChildren, useContext } from 'react';

import { type AuthMachineRef, useInitAuthMachine } from './useInitAuthMachine';

/** The machines that the start of the app waits for. */
interface EssentialMachines {
  authMachineRef: AuthMachineRef;
}

export const EssentialMachinesContext = createContext<EssentialMachines | undefined>(undefined);

export function EssentialMachinesProvider({ children }: PropsWithChildren) {
  const authMachineRef = useInitAuthMachine();
  return <EssentialMachinesContext value={{ authMachineRef }}>{children}</EssentialMachinesContext>;
}

export function useEssentialMachines(): EssentialMachines {
  const machines = useContext(EssentialMachinesContext);
  if (!machines) throw new Error('useEssentialMachines must be used within <EssentialMachinesProvider />');
  return machines;
}
