import type { Cache } from '@urql/exchange-graphcache';

import { LastOrderDateDocument, type LastOrderDateQuery } from '../documents/LastOrderDate.generated';
import type { Order } from '../schemaTypes.generated';
import { updateCartCache } from './updateCartCache';

/** A placed order takes the cart with it and is the guest's latest: the home screen knows without asking. */
export function updateOrderPostSubmission(
  cache: Cache,
  { id, wantedTime = null }: Pick<Order, 'id' | 'wantedTime'>,
): void {
  updateCartCache(cache, null);
  cache.updateQuery<LastOrderDateQuery>(
    { query: LastOrderDateDocument, variables: { input: { page: 1, take: 1 } } },
    () => ({
      __typename: 'Query',
      orders: { __typename: 'OrdersResponseSuccess', orders: [{ __typename: 'Order', id, wantedTime }] },
    }),
  );
}
