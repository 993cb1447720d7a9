import type { Order } from '../schemaTypes.generated';

interface OrderChannel {
  orderType?: Order['orderType'] | null;
  restaurant?: Partial<Pick<Order['restaurant'], 'isOutpost'>> | null;
}

/** The way an order reaches the guest, as a lower-case word. */
export function getOrderType(order?: OrderChannel | null): string {
  if (order?.restaurant?.isOutpost) return 'outpost';
  return order?.orderType?.toLowerCase() || 'pickup';
}
