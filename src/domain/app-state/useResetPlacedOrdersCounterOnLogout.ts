/*
 * Sets the order counter back when a log-out is reported, and again if the machine's ref changes
 * while that report still holds.
 */
import { useEffect } from 'react';

import { useHasLoggedOut } from '@/domain/session/useHasLoggedOut';

import { useGlobalAppState } from './useGlobalAppState';

export function useResetPlacedOrdersCounterOnLogout(): void {
  const { placedOrderCounterMachineRef } = useGlobalAppState();
  const hasLoggedOut = useHasLoggedOut();

  useEffect(() => {
    if (hasLoggedOut) placedOrderCounterMachineRef?.send({ type: 'RESET' });
  }, [placedOrderCounterMachineRef, hasLoggedOut]);
}
