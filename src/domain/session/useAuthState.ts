import { useSelector } from '@xstate/react';
import type { SnapshotFrom } from 'xstate';

import type { authMachine } from './authMachine';
import { useEssentialMachines } from './useEssentialMachines';

/** Reads the auth machine; the caller is drawn again only when what it reads changes. */
export function useAuthState<Value>(read: (state: SnapshotFrom<typeof authMachine>) => Value): Value {
  return useSelector(useEssentialMachines().authMachineRef, read);
}
