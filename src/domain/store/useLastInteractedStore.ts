import { useSelector } from '@xstate/react';

import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';

import type { Store } from './LastInteractedStoreMachine';

/** The store that the customer last dealt with, if any; with an `addressId` when it is a delivery. */
export function useLastInteractedStore(): Store | undefined {
  return useSelector(useGlobalAppState().lastInteractedStoreMachineRef, (state) => state?.context.lastInteractedStore);
}
