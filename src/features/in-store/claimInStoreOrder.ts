import { useClient } from 'urql';

import { sendOnce } from '@/order-api/requests';
import type { IdentifyAndClaimInStoreOrderInput } from '@/order-api/schemaTypes.generated';

import {
  IdentifyAndClaimInStoreOrderDocument,
  type IdentifyAndClaimInStoreOrderMutation,
} from './IdentifyAndClaimInStoreOrder.generated';

type Decision = NonNullable<
  NonNullable<IdentifyAndClaimInStoreOrderMutation['identifyAndClaimInStoreOrder']>['__typename']
>;

/** "Unanswered": the order API may have decided, but nothing shows it. */
export type ClaimResult = Decision | 'Unanswered';

const PATIENCE_MS = 15_000;

/**
 * Gives what asks for the points of an order from a restaurant's till. It tells what has come of it, or nothing when the
 * order API has failed. `checkIfClaimed` tells whether the customer has the points, or nothing when that can't be read.
 */
export function useClaimInStoreOrder() {
  const client = useClient();

  return async (
    input: IdentifyAndClaimInStoreOrderInput,
    checkIfClaimed: () => Promise<boolean | undefined>,
  ): Promise<ClaimResult | undefined> => {
    const { outcome, data } = await sendOnce<IdentifyAndClaimInStoreOrderMutation, boolean>(
      client,
      IdentifyAndClaimInStoreOrderDocument,
      { input },
      {
        limitMs: PATIENCE_MS,
        doubt: { ask: checkIfClaimed, hasHappened: (isClaimed) => isClaimed, movesMoney: true },
      },
    );
    if (outcome === 'unknown') return 'Unanswered';
    const decision = data?.identifyAndClaimInStoreOrder?.__typename;
    return outcome === 'done' ? (decision ?? 'IdentifyAndClaimInStoreOrderSuccess') : decision;
  };
}
