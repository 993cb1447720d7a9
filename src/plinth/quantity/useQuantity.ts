import { useState } from 'react';

import { logger } from '@/common/logger/logger';

import { usePause } from './usePause';

/**
 * Takes a new count. `false` or a rejection, also of its promise, says that the old one holds. An owner that learns this
 * in another way calls `refuse`, however much later.
 */
export type HandOverQuantity = (count: number, refuse: () => void) => unknown;

/** In ms. An owner that hasn't taken a count over by then never will. */
const ANSWER_LIMIT = 30_000;

/** What all quantity controls count with. The count follows `quantity` while the guest has no change of their own. */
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
    /** Another one after each press, also one that changes nothing, and after each change from outside. */
    change: state,
    /** Both give the new count. */
    increase: () => show(state.count + 1),
    decrease: () => show(state.count > lowest ? state.count - 1 : state.count),
    reset: () => setState({ quantity, count: quantity }),
    /** Done when the owner has answered. After a refusal the count is back at `quantity`. */
    handOver: async (handOver: HandOverQuantity): Promise<void> => {
      const sent = { count: state.count };
      const refuse = () => setState((current) => revertQuantity(current, sent));
      setState({ ...state, sent: [...(state.sent ?? []), sent] });
      try {
        const answer = handOver(sent.count, refuse);
        if ((await answer) === false) refuse();
        // Without a promise the owner has only heard of it.
        else if (answer instanceof Promise) setState((current) => settleQuantity(current, sent));
      } catch (error) {
        logger.error(error);
        refuse();
      }
    },
  };
}

type SentCount = { count: number };

/** A count that a guest may be changing while its owner, the order for example, still holds another one. */
type QuantityState = {
  /** What the owner holds. */
  quantity: number;
  /** What the guest sees. */
  count: number;
  /** What was handed over, the latest last, until the owner holds that. */
  sent?: readonly SentCount[];
};

/** Whether the guest has chosen something that nobody was told yet. */
function isChanged({ quantity, count, sent }: QuantityState): boolean {
  return count !== (sent?.at(-1)?.count ?? quantity);
}

/** Shows what the owner holds, unless the guest is choosing. */
function showQuantity(state: QuantityState, quantity: number): QuantityState {
  return { quantity, count: isChanged(state) ? state.count : quantity };
}

/** The owner holds another quantity, by whoever's doing. */
function followQuantity(state: QuantityState, quantity: number): QuantityState {
  // On a slow network the answer to an older count comes when a newer one is on its way already.
  const isLateAnswer = state.sent?.slice(0, -1).some(({ count }) => count === quantity);
  return isLateAnswer ? { ...state, quantity } : showQuantity(state, quantity);
}

/** A count was refused. If there is a newer one, that will have an answer of its own. */
function revertQuantity(state: QuantityState, refused: SentCount): QuantityState {
  return state.sent?.at(-1) === refused ? showQuantity(state, state.quantity) : state;
}

/** The owner is done with a count. If it is the one from before, no other quantity will come to tell so. */
function settleQuantity(state: QuantityState, settled: SentCount): QuantityState {
  return state.quantity === settled.count ? revertQuantity(state, settled) : state;
}
