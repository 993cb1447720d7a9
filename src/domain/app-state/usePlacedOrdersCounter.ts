/*
 * Reads the count of placed orders and raises it; without a running counter machine, the count is
 * 0 and increments are dropped.
 */
import { useSelector } from '@xstate/react';

import { useGlobalAppState } from './useGlobalAppState';

export function usePlacedOrdersCounter() {
  const { placedOrderCounterMachineRef } = useGlobalAppState();
  return {
    placedOrdersCount: useSelector(placedOrderCounterMachineRef, (state) => state?.context.value) ?? 0,
    incrementPlacedOrdersCounter: () => placedOrderCounterMachineRef?.send({ type: 'INCREMENT' }),
  };
}
