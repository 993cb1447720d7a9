import { useNetworkState } from 'expo-network';
import { useEffect } from 'react';
import { type ActorRefFrom, setup } from 'xstate';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

/** Knows whether the device reaches the internet. It counts as online until the device says otherwise. */
export const networkMonitorMachine = setup({
  types: { events: {} as { type: 'ONLINE' | 'OFFLINE' } },
}).createMachine({
  id: 'network-monitor',
  initial: 'online',
  on: { ONLINE: '.online', OFFLINE: '.offline' },
  states: { online: {}, offline: {} },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    networkMonitorMachineRef: ActorRefFrom<typeof networkMonitorMachine>;
  }
}

/** Keeps the network monitor informed for as long as its caller is mounted. */
export function useNetworkSubscription(): void {
  const { networkMonitorMachineRef } = useGlobalAppState();
  const { isInternetReachable } = useNetworkState();

  useEffect(() => {
    if (isInternetReachable === undefined) return;
    networkMonitorMachineRef?.send({ type: isInternetReachable ? 'ONLINE' : 'OFFLINE' });
  }, [networkMonitorMachineRef, isInternetReachable]);
}
