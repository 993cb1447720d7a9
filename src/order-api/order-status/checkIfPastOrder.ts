import { FlattenedOrderStatuses } from '../schemaTypes.generated';
import type { OrderProgress } from './checkIfLateOrder';
import { checkIfOrderIsOlder } from './checkIfOrderIsOlder';

/** Whether the guest has had the order for an hour. */
export function checkIfPastOrder({ order, flattenedOrderStatus }: OrderProgress): boolean {
  return flattenedOrderStatus === FlattenedOrderStatuses.Completed && checkIfOrderIsOlder(order, 60);
}
