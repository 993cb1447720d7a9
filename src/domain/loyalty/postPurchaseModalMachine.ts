import { useSelector } from '@xstate/react';
import { type ActorRefFrom, assign, setup } from 'xstate';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

/** Knows for which placed order the home screen says that points are on their way. */
export const postPurchaseModalMachine = setup({
  types: {
    context: {} as { orderId?: string },
    events: {} as { type: 'show'; orderId: string } | { type: 'hide' },
  },
}).createMachine({
  id: 'post-purchase-modal',
  context: {},
  initial: 'hidden',
  on: { show: { target: '.showing', actions: assign(({ event }) => ({ orderId: event.orderId })) } },
  states: {
    hidden: {},
    showing: { on: { hide: 'leaving' } },
    // A phone can't bring up the next dialog while this one still goes.
    leaving: { after: { 500: 'hidden' } },
  },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    postPurchaseModalMachineRef: ActorRefFrom<typeof postPurchaseModalMachine>;
  }
}

export function usePostPurchaseModalState() {
  const { postPurchaseModalMachineRef: actor } = useGlobalAppState();
  return {
    isVisible: useSelector(actor, (state) => state?.matches('showing')) ?? false,
    orderId: useSelector(actor, (state) => state?.context.orderId),
    hideModal: () => actor?.send({ type: 'hide' }),
  };
}

interface PlacedOrder {
  orderId?: string;
  hasEarnedLoyaltyPoints?: boolean;
}

/** Gives what announces the points of an order, if it earned any. */
export function usePostOrderPurchaseModal() {
  const { postPurchaseModalMachineRef } = useGlobalAppState();
  return {
    handlePostOrderPurchaseModal({ orderId, hasEarnedLoyaltyPoints }: PlacedOrder): void {
      if (orderId && hasEarnedLoyaltyPoints) postPurchaseModalMachineRef?.send({ type: 'show', orderId });
    },
  };
}
