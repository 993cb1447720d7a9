import type { FlattenedOrderStatuses } from '../schemaTypes.generated';
import { checkIfOrderIsOlder } from './checkIfOrderIsOlder';
import { checkIfPendingOrder } from './checkIfPendingOrder';
import type { TimedOrder } from './getOrderTime';

/** An order with its progress; an order status of the API can be passed whole. */
export interface OrderProgress {
  order?: TimedOrder | null;
  flattenedOrderStatus?: FlattenedOrderStatuses | null;
}

/** Whether the guest is still waiting 10 minutes after the order was due. */
export function checkIfLateOrder({ order, flattenedOrderStatus }: OrderProgress): boolean {
  return checkIfPendingOrder(flattenedOrderStatus) && checkIfOrderIsOlder(order, 10);
}
