import { useNetworkState } from 'expo-network';
import { useEffect } from 'react';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

/** Keeps the network monitor informed for as long as its caller is mounted. */
export function useNetworkSubscription(): void {
  const { networkMonitorMachineRef } = useGlobalAppState();
  const { isInternetReachable } = useNetworkState();

  useEffect(() => {
    if (isInternetReachable === undefined) return;
    networkMonitorMachineRef?.send({ type: isInternetReachable ? 'ONLINE' : 'OFFLINE' });
  }, [networkMonitorMachineRef, isInternetReachable]);
}
