import type { Cache, Entity, ResolverConfig } from '@urql/exchange-graphcache';

import { overwriteOrderStatus } from '../order-status/overwriteOrderStatus';
import type { OrderStatus } from '../schemaTypes.generated';

function readText(cache: Cache, entity: Entity, field: string): string | undefined {
  const value = cache.resolve(entity, field);
  return typeof value === 'string' ? value : undefined;
}

export const resolvers: ResolverConfig = {
  OrderStatus: {
    /** Queries ask for the order after its status, or not at all: its times are looked up in the cache. */
    flattenedOrderStatus({ flattenedOrderStatus }: Pick<OrderStatus, 'flattenedOrderStatus'>, _, cache, { parentKey }) {
      const order = readText(cache, parentKey, 'order');
      const deliveryOrderDetail = readText(cache, order, 'deliveryOrderDetail');
      return overwriteOrderStatus({
        flattenedOrderStatus,
        order: {
          wantedTime: readText(cache, order, 'wantedTime'),
          deliveryOrderDetail: {
            estimatedDeliveryTime: readText(cache, deliveryOrderDetail, 'estimatedDeliveryTime'),
          },
        },
      });
    },
  },
};
