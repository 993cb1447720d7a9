import { useActorRef } from '@xstate/react';
import type { PropsWithChildren } from 'react';

import { GlobalAppStateProvider } from '@/domain/app-state/GlobalAppStateProvider';
import { placedOrdersCounterMachine } from '@/domain/app-state/placedOrdersCounterMachine';
import { useInitCartMachine } from '@/domain/cart/useInitCartMachine';
import { LastInteractedStoreMachine } from '@/domain/store/LastInteractedStoreMachine';

import { networkMonitorMachine } from './effects/networkMonitorMachine';

/** Runs the machines that live as long as the app. Each has its field's type in a file of its own topic. */
export function GlobalAppState({ children }: PropsWithChildren) {
  const machines = {
    cartMachineRef: useInitCartMachine(),
    lastInteractedStoreMachineRef: useActorRef(LastInteractedStoreMachine),
    networkMonitorMachineRef: useActorRef(networkMonitorMachine),
    placedOrderCounterMachineRef: useActorRef(placedOrdersCounterMachine),
  };
  return <GlobalAppStateProvider machines={machines}>{children}</GlobalAppStateProvider>;
}
