import { type ActorRefFrom, assign, setup } from 'xstate';

export type CartMutationName = 'add-line-item' | 'edit-line-item' | 'remove-line-item';

type CartEvent =
  | { type: 'REGISTER_PENDING_MUTATION' | 'UNREGISTER_PENDING_MUTATION'; mutationName: CartMutationName }
  | { type: 'REGISTER_CART_VIEW'; cartId: string };

interface CartContext {
  /** The names of the running changes. Several may have the same name. */
  pendingCartMutations: readonly CartMutationName[];
  /** How often the bag was looked at, by cart id. */
  cartViewCounts: Readonly<Record<string, number>>;
}

/** Locks all controls that change the cart, on every screen, until the last change under way is done. */
export const cartMachine = setup({
  types: { context: {} as CartContext, events: {} as CartEvent },
  guards: {
    checkIfHasPendingMutation: ({ context }) => context.pendingCartMutations.length > 0,
    checkIfFinishedFetching: ({ context }) => context.pendingCartMutations.length === 0,
  },
}).createMachine({
  id: 'cart',
  context: { pendingCartMutations: [], cartViewCounts: {} },
  initial: 'enabled',
  states: {
    enabled: { always: { guard: 'checkIfHasPendingMutation', target: 'disabled' } },
    disabled: { always: { guard: 'checkIfFinishedFetching', target: 'enabled' } },
  },
  on: {
    REGISTER_PENDING_MUTATION: {
      actions: assign({
        pendingCartMutations: ({ context, event }) => [...context.pendingCartMutations, event.mutationName],
      }),
    },
    UNREGISTER_PENDING_MUTATION: {
      actions: assign({
        pendingCartMutations: ({ context: { pendingCartMutations: pending }, event }) =>
          pending.toSpliced(pending.indexOf(event.mutationName), 1),
      }),
    },
    REGISTER_CART_VIEW: {
      actions: assign({
        cartViewCounts: ({ context: { cartViewCounts: counts }, event: { cartId } }) => ({
          ...counts,
          [cartId]: (counts[cartId] ?? 0) + 1,
        }),
      }),
    },
  },
});

export type CartMachineRef = ActorRefFrom<typeof cartMachine>;

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    cartMachineRef: CartMachineRef;
  }
}
