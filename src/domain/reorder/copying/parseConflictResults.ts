import { getReorderResult } from './getReorderResult';
import type { ReorderResponse } from './ReorderResponse';

/** What analytics want to know of an answer. */
export function parseConflictResults(response?: ReorderResponse) {
  const result = getReorderResult(response);
  const reorderResult = result?.__typename;
  const conflictType = result && 'conflicts' in result ? result.conflicts[0]?.type : undefined;
  return {
    conflictType,
    reorderResult,
    isDressingUnavailable: !(result && 'isMixingSupported' in result && result.isMixingSupported),
    isCannotReorder: reorderResult === 'CanNotReorder',
    isMaxDelivery: reorderResult === 'RestaurantMaxDeliveryQuantityExceeded',
    isMissingMenu: conflictType === 'PRODUCT_UNAVAILABLE',
  };
}
