import { useContext } from 'react';

import { type EssentialMachines, EssentialMachinesContext } from './EssentialMachinesContext';

export function useEssentialMachines(): EssentialMachines {
  const machines = useContext(EssentialMachinesContext);
  if (!machines) throw new Error('useEssentialMachines must be used within <EssentialMachinesProvider />');
  return machines;
}
