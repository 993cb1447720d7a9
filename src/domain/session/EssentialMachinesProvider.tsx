import type { PropsWithChildren } from 'react';

import { EssentialMachinesContext } from './EssentialMachinesContext';
import { useInitAuthMachine } from './useInitAuthMachine';

export function EssentialMachinesProvider({ children }: PropsWithChildren) {
  const authMachineRef = useInitAuthMachine();
  return <EssentialMachinesContext value={{ authMachineRef }}>{children}</EssentialMachinesContext>;
}
