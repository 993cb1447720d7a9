import type { OperationResult } from 'urql';

import type { CartMutationName } from './cartMachine';
import type { CartMutationResult } from './getCartMutationNotice';
import { useCartMachine } from './useCartMachine';
import { useCartMutationErrorNotice } from './useCartMutationErrorNotice';
import { useNetworkErrorNotice } from './useNetworkErrorNotice';

type Results = Record<string, CartMutationResult | null>;

/** Gives a function that runs a mutation of the cart: controls are locked meanwhile, and a failure gets its notice. */
export function useChangeCart() {
  const { executeCartMutation } = useCartMachine();
  const showErrorNotice = useCartMutationErrorNotice();
  const showNetworkErrorNotice = useNetworkErrorNotice();

  return async <Data extends Results>(
    mutationName: CartMutationName,
    startMutation: () => Promise<OperationResult<Data>>,
  ): Promise<OperationResult<Data>> => {
    const answer = await executeCartMutation(startMutation, mutationName);
    for (const result of Object.values(answer.data ?? {})) showErrorNotice(result);
    showNetworkErrorNotice(answer);
    return answer;
  };
}
