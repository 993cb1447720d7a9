import { useSelector } from '@xstate/react';
import { useEffect } from 'react';
import { type ActorRefFrom, assign, setup } from 'xstate';

import { logger } from '@/common/logger/logger';
import { getStoredText, setStoredText } from '@/device/storage/storage';
import { useHasLoggedOut } from '@/domain/session/authState';

import { useGlobalAppState } from './globalAppState';

/** Counts the orders placed on this device since the last log-out. */
export const placedOrdersCounterMachine = createCounterMachine('placed-orders-counter');

declare module './globalAppState' {
  interface GlobalAppStateRecord {
    placedOrderCounterMachineRef: ActorRefFrom<typeof placedOrdersCounterMachine>;
  }
}

/** A stored text that isn't a number, or can't be read, counts as 0. */
function readValue(storageKey: string): number {
  try {
    return Number(getStoredText(storageKey)) || 0;
  } catch (error) {
    logger.warn(`The counter "${storageKey}" can't be read`, error);
    return 0;
  }
}

/** A counter that the device stores. When the storage refuses it, the count lasts until the app ends. */
export function createCounterMachine(storageKey: string) {
  return setup({
    types: { context: {} as { value: number }, events: {} as { type: 'INCREMENT' | 'DECREMENT' | 'RESET' } },
    actions: {
      change: assign((_, value: number) => ({ value })),
      storeValue: ({ context }) => setStoredText(storageKey, String(context.value)),
    },
  }).createMachine({
    context: () => ({ value: readValue(storageKey) }),
    on: {
      INCREMENT: { actions: [{ type: 'change', params: ({ context }) => context.value + 1 }, 'storeValue'] },
      DECREMENT: { actions: [{ type: 'change', params: ({ context }) => context.value - 1 }, 'storeValue'] },
      RESET: { actions: [{ type: 'change', params: 0 }, 'storeValue'] },
    },
  });
}

export function usePlacedOrdersCounter() {
  const { placedOrderCounterMachineRef } = useGlobalAppState();
  return {
    placedOrdersCount: useSelector(placedOrderCounterMachineRef, (state) => state?.context.value) ?? 0,
    incrementPlacedOrdersCounter: () => placedOrderCounterMachineRef?.send({ type: 'INCREMENT' }),
  };
}

export function useResetPlacedOrdersCounterOnLogout(): void {
  const { placedOrderCounterMachineRef } = useGlobalAppState();
  const hasLoggedOut = useHasLoggedOut();

  useEffect(() => {
    if (hasLoggedOut) placedOrderCounterMachineRef?.send({ type: 'RESET' });
  }, [placedOrderCounterMachineRef, hasLoggedOut]);
}
