import type { ReorderResult } from '@/domain/reorder/copying/ReorderResponse';

const blockedTypes = [
  'CanNotReorder',
  'RestaurantMaxQuantityExceeded',
  'RestaurantMaxDeliveryQuantityExceeded',
] as const;

type BlockedResult = Extract<ReorderResult, { __typename: (typeof blockedTypes)[number] }>;

/** Whether the restaurant can't take the reorder at all, not even a part of it. */
export function checkIfBlocked(result: ReorderResult): result is BlockedResult {
  return blockedTypes.some((type) => type === result.__typename);
}
