import { createRequest } from '@urql/core';
import { useClient } from 'urql';

import { askInTime } from '@/order-api/requests';
import type { IdentifyAndClaimInStoreOrderInput } from '@/order-api/schemaTypes.generated';

import {
  IdentifyAndClaimInStoreOrderDocument,
  type IdentifyAndClaimInStoreOrderMutation,
} from './IdentifyAndClaimInStoreOrder.generated';

export type ClaimResult = NonNullable<
  NonNullable<IdentifyAndClaimInStoreOrderMutation['identifyAndClaimInStoreOrder']>['__typename']
>;

const PATIENCE_MS = 15_000;

/**
 * Gives what asks for the points of an order from a restaurant's till. It tells how the order API has decided, or
 * nothing when no decision has arrived.
 */
export function useClaimInStoreOrder() {
  const client = useClient();

  return async (input: IdentifyAndClaimInStoreOrderInput): Promise<ClaimResult | undefined> => {
    const request = createRequest<IdentifyAndClaimInStoreOrderMutation, object>(IdentifyAndClaimInStoreOrderDocument, {
      input,
    });
    const operation = client.createRequestOperation('mutation', request, { requestPolicy: 'network-only' });
    const { data } = await askInTime(client, operation, PATIENCE_MS);
    return data?.identifyAndClaimInStoreOrder?.__typename;
  };
}
