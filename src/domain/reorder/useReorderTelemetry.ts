import { useTelemetry } from '@/domain/telemetry/telemetry';

import type { ReorderDetails } from './ReorderDetails';

type StartingStep = 'confirm_location' | 'conflict_review';

/** Names and the customer's address stay on the device. */
function getPayload(details: ReorderDetails) {
  const { orderId, lineItemId, restaurantId, restaurantSlug, orderType, orderTotal, reorderResult, conflictType } =
    details;
  return { orderId, lineItemId, restaurantId, restaurantSlug, orderType, orderTotal, reorderResult, conflictType };
}

/** Reports the guest's decisions during a reorder, and the order API's answers. */
export function useReorderTelemetry() {
  const { track } = useTelemetry();
  return {
    startReorderTelemetry: (details: ReorderDetails, startingFrom: StartingStep, userInitiated?: boolean | null) =>
      track('reorder.start', { ...getPayload(details), startingFrom, userInitiated }),
    existingActiveBagTelemetry: () => track('reorder.existing_active_bag'),
    newOrderTelemetry: () => track('reorder.new_order_selected'),
    returnToBagTelemetry: () => track('reorder.return_to_bag_selected'),
    continueToBagTelemetry: (details: ReorderDetails) => track('reorder.continue_bag', getPayload(details)),
    changeLocationTelemetry: (details: ReorderDetails) => track('reorder.change_location', getPayload(details)),
    conflictReviewTelemetry: (details: ReorderDetails) => track('reorder.conflict_review', getPayload(details)),
    cannotReorderTelemetry: () => track('reorder.cannot_reorder'),
    maxDeliveryTelemetry: () => track('reorder.max_delivery'),
    missingMenuTelemetry: () => track('reorder.missing_menu'),
    dressingUnavailableTelemetry: () => track('reorder.dressing_unavailable'),
    viewMenuTelemetry: () => track('reorder.view_menu'),
  };
}
