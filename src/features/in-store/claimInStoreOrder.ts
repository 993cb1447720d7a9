import { useClient } from 'urql';

import { LoyaltyPointsDocument } from '@/domain/loyalty/LoyaltyProfile.generated';
import { askAnew, sendOnce } from '@/order-api/requests';
import type { IdentifyAndClaimInStoreOrderInput } from '@/order-api/schemaTypes.generated';

import {
  IdentifyAndClaimInStoreOrderDocument,
  type IdentifyAndClaimInStoreOrderMutation,
} from './IdentifyAndClaimInStoreOrder.generated';

type Decision = NonNullable<
  NonNullable<IdentifyAndClaimInStoreOrderMutation['identifyAndClaimInStoreOrder']>['__typename']
>;

/** "Unanswered": the answer got lost, and the app can't find out what the order API has decided. */
export type ClaimResult = Decision | 'Unanswered';

export const POINTS_CAME = 'IdentifyAndClaimInStoreOrderSuccess';

const PATIENCE_MS = 15_000;

interface ClaimOptions {
  /** Whether the customer has the points; nothing when that can't be read. */
  checkIfClaimed: () => Promise<boolean | undefined>;
  /** Whether the points that a customer has after a refusal came by this claim: the order API may have had it before. */
  doubtsRefusal: boolean;
}

/**
 * Gives what asks for the points of an order from a restaurant's till. It tells what has come of it, or nothing when the
 * order API has failed.
 */
export function useClaimInStoreOrder() {
  const client = useClient();

  return async (
    input: IdentifyAndClaimInStoreOrderInput,
    { checkIfClaimed, doubtsRefusal }: ClaimOptions,
  ): Promise<ClaimResult | undefined> => {
    const { outcome, data, found } = await sendOnce<IdentifyAndClaimInStoreOrderMutation, boolean>(
      client,
      IdentifyAndClaimInStoreOrderDocument,
      { input },
      {
        limitMs: PATIENCE_MS,
        checkAnswer: (answer) => answer.identifyAndClaimInStoreOrder?.__typename === POINTS_CAME,
        doubt: {
          ask: checkIfClaimed,
          hasHappened: (isClaimed) => isClaimed,
          movesMoney: true,
          doubtsRefusal,
        },
      },
    );
    // The answer would have told the cache that there are more.
    if (found) void askAnew(client, LoyaltyPointsDocument);
    if (outcome === 'done') return POINTS_CAME;
    return outcome === 'unknown' ? 'Unanswered' : data?.identifyAndClaimInStoreOrder?.__typename;
  };
}
