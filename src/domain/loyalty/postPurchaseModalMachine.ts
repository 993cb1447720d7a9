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
    showing: { on: { hide: 'hidden' } },
  },
});

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    postPurchaseModalMachineRef: ActorRefFrom<typeof postPurchaseModalMachine>;
  }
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
