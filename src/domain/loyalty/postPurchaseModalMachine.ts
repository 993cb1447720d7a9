import { useSelector } from '@xstate/react';
import { type ActorRefFrom, assign, setup } from 'xstate';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

/** Remembers the placed order for which the home screen announces points. */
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
    // A phone can't open the next dialog while this one is still closing.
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

/** Gives a function that announces the points of a placed order, if it has earned any. */
export function usePostOrderPurchaseModal() {
  const { postPurchaseModalMachineRef } = useGlobalAppState();
  return {
    handlePostOrderPurchaseModal({ orderId, hasEarnedLoyaltyPoints }: PlacedOrder): void {
      if (orderId && hasEarnedLoyaltyPoints) postPurchaseModalMachineRef?.send({ type: 'show', orderId });
    },
  };
}
