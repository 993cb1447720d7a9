import type { Cache } from '@urql/exchange-graphcache';

import type { Order } from '../schemaTypes.generated';

/** A changed cart, whole, replaces the cached one; null empties it. A cart that nobody has asked for stays unknown. */
export function updateCartCache(cache: Cache, cart: Pick<Order, 'id'> | null): void {
  if (cache.resolve('Query', 'cart') === undefined) return;
  cache.link('Query', 'cart', cart && cache.keyOfEntity({ __typename: 'Order', id: cart.id }));
}
