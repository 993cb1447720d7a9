import type { ActorRefFrom } from 'xstate';

import { createCounterMachine } from './createCounterMachine';

/** Counts the orders placed on this device since the last log-out. */
export const placedOrdersCounterMachine = createCounterMachine('placed-orders-counter');

declare module './GlobalAppStateRecord' {
  interface GlobalAppStateRecord {
    placedOrderCounterMachineRef: ActorRefFrom<typeof placedOrdersCounterMachine>;
  }
}
