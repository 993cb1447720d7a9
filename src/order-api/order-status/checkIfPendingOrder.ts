import { includes } from '@/common/lists/includes';

import { FlattenedOrderStatuses } from '../schemaTypes.generated';

const pendingStatuses = [
  FlattenedOrderStatuses.Received,
  FlattenedOrderStatuses.Preparing,
  FlattenedOrderStatuses.ReadyForCourier,
  FlattenedOrderStatuses.Delivering,
];

/** Whether the guest is still waiting for an order of this status. */
export function checkIfPendingOrder(status?: FlattenedOrderStatuses | null): boolean {
  return includes(pendingStatuses, status);
}
