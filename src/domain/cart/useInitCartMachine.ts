import { useActorRef } from '@xstate/react';

import { type CartMachineRef, cartMachine } from './cartMachine';

/** Runs the cart's controls for the life of the caller. */
export function useInitCartMachine(): CartMachineRef {
  return useActorRef(cartMachine);
}
