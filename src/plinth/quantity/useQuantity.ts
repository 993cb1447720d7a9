import { useState } from 'react';

import { logger } from '@/common/logger/logger';

import { usePause } from './usePause';

/**
 * Accepts a new quantity. When it returns `false` or throws, also by a promise, the old quantity stays. A caller that
 * learns later of the refusal calls `refuse`.
 */
export type HandOverQuantity = (count: number, refuse: () => void) => unknown;

/** In ms. When the owner hasn't accepted a quantity by then, it counts as refused. */
const ANSWER_LIMIT = 30_000;

/** The state of all quantity controls. The count follows `quantity`, unless the guest has changed it. */
export function useQuantity(quantity: number, lowest: number) {
  const [state, setState] = useState<QuantityState>({ quantity, count: quantity });
  if (state.quantity !== quantity) setState(followQuantity(state, quantity));

  usePause(state.sent && ANSWER_LIMIT, state, () => setState((current) => showQuantity(current, current.quantity)));

  const show = (count: number): number => {
    setState({ ...state, count });
    return count;
  };

  return {
    count: state.count,
    isChanged: isChanged(state),
    /** A new object after each press, also one without effect, and after each change from outside. */
    change: state,
    /** Both return the new count. */
    increase: () => show(state.count + 1),
    decrease: () => show(state.count > lowest ? state.count - 1 : state.count),
    reset: () => setState({ quantity, count: quantity }),
    /** Resolves when the owner has answered. After a refusal, the count is `quantity` again. */
    handOver: async (handOver: HandOverQuantity): Promise<void> => {
      const sent = { count: state.count };
      const refuse = () => setState((current) => revertQuantity(current, sent));
      setState({ ...state, sent: [...(state.sent ?? []), sent] });
      try {
        const answer = handOver(sent.count, refuse);
        if ((await answer) === false) refuse();
        // Without a promise, the owner hasn't finished yet, so its new `quantity` will tell.
        else if (answer instanceof Promise) setState((current) => settleQuantity(current, sent));
      } catch (error) {
        logger.error(error);
        refuse();
      }
    },
  };
}

type SentCount = { count: number };

/** The guest's count, while its owner, such as the order, may still have another one. */
type QuantityState = {
  /** The owner's quantity. */
  quantity: number;
  /** The count that the guest sees. */
  count: number;
  /** The counts that were reported, the latest last, until the owner has them. */
  sent?: readonly SentCount[];
};

/** Whether the guest has chosen a count that wasn't reported yet. */
function isChanged({ quantity, count, sent }: QuantityState): boolean {
  return count !== (sent?.at(-1)?.count ?? quantity);
}

/** Shows the owner's quantity, unless the guest is changing it. */
function showQuantity(state: QuantityState, quantity: number): QuantityState {
  return { quantity, count: isChanged(state) ? state.count : quantity };
}

/** Takes over a new quantity from the owner. */
function followQuantity(state: QuantityState, quantity: number): QuantityState {
  // On a slow network, the answer to an older count may arrive while a newer one is being sent.
  const isLateAnswer = state.sent?.slice(0, -1).some(({ count }) => count === quantity);
  return isLateAnswer ? { ...state, quantity } : showQuantity(state, quantity);
}

/** Goes back to the owner's quantity after a refusal. If there is a newer count, its own answer decides. */
function revertQuantity(state: QuantityState, refused: SentCount): QuantityState {
  return state.sent?.at(-1) === refused ? showQuantity(state, state.quantity) : state;
}

/** The owner has finished with a count. If it equals the old quantity, `quantity` won't change to tell so. */
function settleQuantity(state: QuantityState, settled: SentCount): QuantityState {
  return state.quantity === settled.count ? revertQuantity(state, settled) : state;
}
