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

/** A text that is no number counts as none; so does one that can't be read. */
function readValue(storageKey: string): number {
  try {
    return Number(getStoredText(storageKey)) || 0;
  } catch (error) {
    logger.warn(`The counter "${storageKey}" can't be read`, error);
    return 0;
  }
}

/** Counts, and keeps the count on the device. Where the storage refuses it, the count lives as long as the app runs. */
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
