import { useActorRef, useSelector } from '@xstate/react';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';

import { type CartMachineRef, type CartMutationName, cartMachine } from './cartMachine';

/** The lock on the cart's controls that all screens share. */
export function useCartMachine() {
  const { cartMachineRef } = useGlobalAppState();
  return {
    shouldDisableCartControls: useSelector(cartMachineRef, (state) => state?.matches('disabled') ?? false),
    pendingCartMutations: useSelector(cartMachineRef, (state) => state?.context.pendingCartMutations) ?? [],
    cartViewCounts: useSelector(cartMachineRef, (state) => state?.context.cartViewCounts) ?? {},
    ...useCartControls(),
  };
}

/** Gives the functions of the lock. The caller doesn't render again when the lock changes. */
export function useCartControls() {
  const { cartMachineRef } = useGlobalAppState();
  return {
    executeCartMutation: <Result>(startMutation: () => Promise<Result>, mutationName: CartMutationName) =>
      lockWhile(cartMachineRef, startMutation, mutationName),
    registerCartView: (cartId: string) => cartMachineRef?.send({ type: 'REGISTER_CART_VIEW', cartId }),
  };
}

async function lockWhile<Result>(
  cartMachineRef: CartMachineRef | undefined,
  startMutation: () => Promise<Result>,
  mutationName: CartMutationName,
): Promise<Result> {
  cartMachineRef?.send({ type: 'REGISTER_PENDING_MUTATION', mutationName });
  try {
    return await startMutation();
  } finally {
    cartMachineRef?.send({ type: 'UNREGISTER_PENDING_MUTATION', mutationName });
  }
}

/** Runs the machine of the cart's controls while the caller is mounted. */
export function useInitCartMachine(): CartMachineRef {
  return useActorRef(cartMachine);
}
