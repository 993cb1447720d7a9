import type { PropsWithChildren } from 'react';

import { type EssentialMachines, EssentialMachinesContext } from './EssentialMachinesContext';
import { useInitAuthMachine } from './useInitAuthMachine';

/** Runs the auth machine, and offers it together with the others that its caller runs. */
export function EssentialMachinesProvider({
  children,
  ...otherMachines
}: PropsWithChildren<Omit<EssentialMachines, 'authMachineRef'>>) {
  const authMachineRef = useInitAuthMachine();
  return <EssentialMachinesContext value={{ ...otherMachines, authMachineRef }}>{children}</EssentialMachinesContext>;
}
