import { FlattenedOrderStatuses } from '../schemaTypes.generated';
import type { OrderProgress } from './checkIfLateOrder';
import { checkIfOrderIsOlder } from './checkIfOrderIsOlder';

/** The status to show: kitchens don't always report the end of an order, so 3 hours later it counts as completed. */
export function overwriteOrderStatus({
  order,
  flattenedOrderStatus,
}: OrderProgress): OrderProgress['flattenedOrderStatus'] {
  if (flattenedOrderStatus === FlattenedOrderStatuses.Failed) return flattenedOrderStatus;
  return checkIfOrderIsOlder(order, 3 * 60) ? FlattenedOrderStatuses.Completed : flattenedOrderStatus;
}
