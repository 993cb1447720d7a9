import { useState } from 'react';

import { logger } from '@/common/logger/logger';

import { followQuantity, isChanged, type QuantityState, revertQuantity } from './quantityState';

/** Takes a new count. `false` or a rejection, also of its promise, says that the old one holds. */
export type HandOverQuantity = (count: number) => unknown;

async function isAccepted(handOver: HandOverQuantity, count: number): Promise<boolean> {
  try {
    return (await handOver(count)) !== false;
  } catch (error) {
    logger.error(error);
    return false;
  }
}

/** What all quantity controls count with. The count follows `quantity` while the guest has no change of their own. */
export function useQuantity(quantity: number, lowest: number) {
  const [state, setState] = useState<QuantityState>({ quantity, count: quantity });
  if (state.quantity !== quantity) setState(followQuantity(state, quantity));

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
      const { count } = state;
      setState({ ...state, sent: [...(state.sent ?? []), count] });
      if (!(await isAccepted(handOver, count))) setState((current) => revertQuantity(current, count));
    },
  };
}
