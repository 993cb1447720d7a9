/*
 * Starts the state machines that all screens share and hands their references to one provider.
 * Three come from hooks of their own domains; the other six start with `useActorRef`, which keeps
 * one actor for as long as this component is mounted and stops it afterwards. If this component
 * were mounted anew, those six would begin again from their initial states.
 */
import { useActorRef } from '@xstate/react';
import type { PropsWithChildren } from 'react';

import { GlobalAppStateProvider, type GlobalAppStateRecord } from '@/domain/app-state/globalAppState';
import { placedOrdersCounterMachine } from '@/domain/app-state/placedOrdersCounter';
import { useInitCartMachine } from '@/domain/cart/useCartMachine';
import { useInitializeDietaryPreferencesActor } from '@/domain/dietary-preferences/useInitializeDietaryPreferencesActor';
import { useAzureAuthService } from '@/domain/identity/useAzureAuthService';
import { loyaltyOffersModalMachine } from '@/domain/loyalty/offersModal';
import { postPurchaseModalMachine } from '@/domain/loyalty/postPurchaseModalMachine';
import { reorderMachine } from '@/domain/reorder/reorderMachine';
import { useEssentialMachines } from '@/domain/session/EssentialMachinesProvider';
import { LastInteractedStoreMachine } from '@/domain/store/LastInteractedStoreMachine';

import { networkMonitorMachine } from './effects/networkMonitor';

/** Runs the machines that live as long as the app. Each machine in the record's type has to start here. */
export function GlobalAppState({ children }: PropsWithChildren) {
  // The annotation turns a forgotten machine into a compile error. The entry for dietary
  // restrictions reads `useEssentialMachines`, whose provider is mounted further out, in
  // `LaunchGate`, so this component has to stay inside the gate.
  const machines: GlobalAppStateRecord = {
    azureAuthMachineRef: useAzureAuthService(),
    cartMachineRef: useInitCartMachine(),
    dietaryRestrictionsMachineRef: useInitializeDietaryPreferencesActor(useEssentialMachines()),
    lastInteractedStoreMachineRef: useActorRef(LastInteractedStoreMachine),
    loyaltyOffersModalMachineRef: useActorRef(loyaltyOffersModalMachine),
    networkMonitorMachineRef: useActorRef(networkMonitorMachine),
    placedOrderCounterMachineRef: useActorRef(placedOrdersCounterMachine),
    postPurchaseModalMachineRef: useActorRef(postPurchaseModalMachine),
    reorderMachineRef: useActorRef(reorderMachine),
  };
  return <GlobalAppStateProvider machines={machines}>{children}</GlobalAppStateProvider>;
}
