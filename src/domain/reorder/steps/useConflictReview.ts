import { useNavigation, useRouter } from 'expo-router';

import { useGlobalAppState } from '@/domain/app-state/useGlobalAppState';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';

import { handleConflictTelemetry } from '../copying/handleConflictTelemetry';
import { parseConflictResults } from '../copying/parseConflictResults';
import { useExecuteReorder } from '../copying/useExecuteReorder';
import type { ReorderDetails } from '../ReorderDetails';
import type { ReorderContext } from '../reorderContext';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useReorderNavigation } from './useReorderNavigation';

function checkIfDelivery(details: ReorderDetails = {}, context: ReorderContext): boolean {
  if (details.deliveryOrderDetail?.addressId) return true;
  const isForRestaurant = details.orderType === 'pickup' || details.orderType === 'outpost';
  return !isForRestaurant && Boolean(context.deliveryOrderDetail?.addressId);
}

/** Gives a function that has the reorder carried out, and then opens what the order API says to it. */
export function useConflictReview() {
  const router = useRouter();
  const navigation = useNavigation();
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep, previousEvent: context } = useReorderState();
  const { inFlightDeliveryOrderId } = useDeliveryOrderInFlight({ requestPolicy: 'cache-only' });
  const { navigateToConflictReview, replaceWithConflictReview } = useReorderNavigation();
  const executeReorder = useExecuteReorder();
  const telemetry = useReorderTelemetry();

  return async (details?: ReorderDetails): Promise<void> => {
    reorderLogger.info('Conflict Review', details);
    const isFirstStep = currentStep === 'idle';
    if (inFlightDeliveryOrderId && checkIfDelivery(details, context)) {
      reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
      const notice = { pathname: '/delivery-order-in-flight', params: { orderId: inFlightDeliveryOrderId } } as const;
      if (isFirstStep) router.navigate(notice);
      else router.replace(notice);
      return;
    }

    const known = details ?? context;
    if (currentStep === 'locationConfirmation') telemetry.continueToBagTelemetry(known);
    reorderMachineRef?.send({ ...details, type: 'SET_REORDERING' });
    const copying = reorderMachineRef?.getSnapshot().context;
    const { data: response } = await executeReorder(currentStep, context, details);

    const { reorderResult, conflictType, ...flags } = parseConflictResults(response);
    reorderLogger.info('Conflict Results', reorderResult, conflictType);
    telemetry.conflictReviewTelemetry({ ...known, reorderResult, conflictType });
    handleConflictTelemetry({ ...flags, ...telemetry });

    // Each event that the machine has taken since then means that the guest has given up or gone on.
    if (reorderMachineRef?.getSnapshot().context !== copying) return;
    if (!navigation.isFocused()) {
      reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
      return;
    }
    reorderMachineRef?.send({ ...details, type: 'CONFLICT_REVIEW', response });
    if (isFirstStep) {
      telemetry.startReorderTelemetry(known, 'conflict_review', details?.userInitiated);
      navigateToConflictReview();
    } else {
      replaceWithConflictReview();
    }
  };
}
