import { useNavigation, useRouter } from 'expo-router';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';

import { getReorderResult, type ReorderResponse, useCopyToCart } from '../copying/useCopyToCart';
import type { ReorderDetails } from '../ReorderDetails';
import type { ReorderContext, ReorderStep } from '../reorderContext';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useReorderNavigation } from './useReorderNavigation';

function checkIfDelivery(details: ReorderDetails = {}, context: ReorderContext): boolean {
  if (details.deliveryOrderDetail?.addressId) return true;
  const isForRestaurant = details.orderType === 'pickup' || details.orderType === 'outpost';
  return !isForRestaurant && Boolean(context.deliveryOrderDetail?.addressId);
}

/** Gives a function that copies the dishes, and then shows the order API's answer. */
export function useConflictReview() {
  const router = useRouter();
  const navigation = useNavigation();
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep, previousEvent: context } = useReorderState();
  const { inFlightDeliveryOrderId } = useDeliveryOrderInFlight({ requestPolicy: 'cache-only' });
  const { navigateToConflictReview, replaceWithConflictReview } = useReorderNavigation();
  const executeReorder = useExecuteReorder();
  const { showLateResult, showFoundResult } = useShowLateResult();
  const telemetry = useReorderTelemetry();

  return async (details?: ReorderDetails): Promise<void> => {
    reorderLogger.info('Conflict Review', details);
    // A second press would copy the dishes a second time.
    if (reorderMachineRef?.getSnapshot().context.reordering) return;
    const isFirstStep = currentStep === 'idle';
    if (inFlightDeliveryOrderId && checkIfDelivery(details, context)) {
      reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
      const notice = { pathname: '/delivery-order-in-flight', params: { orderId: inFlightDeliveryOrderId } } as const;
      if (isFirstStep) router.navigate(notice);
      else router.replace(notice);
      return;
    }

    reorderMachineRef?.send({ ...details, type: 'SET_REORDERING' });
    const copying = reorderMachineRef?.getSnapshot().context;
    // The answer has already come, and this screen is closing.
    if (copying && !copying.reordering) return;
    const known = details ?? context;
    if (currentStep === 'locationConfirmation') telemetry.continueToBagTelemetry(known);
    const { data: response, error } = await executeReorder(currentStep, context, details, (lateResponse) =>
      showFoundResult({ ...copying, response: lateResponse }),
    );

    const { reorderResult, conflictType, ...flags } = parseConflictResults(response);
    reorderLogger.info('Conflict Results', reorderResult, conflictType);
    telemetry.conflictReviewTelemetry({ ...known, reorderResult, conflictType });
    handleConflictTelemetry({ ...flags, ...telemetry });

    // The context stays the same object until the next event. A new one means that the guest has given up or gone on.
    const isWaitedFor = reorderMachineRef?.getSnapshot().context === copying;
    if (!isWaitedFor || !navigation.isFocused()) {
      if (isWaitedFor) reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
      showLateResult({ ...copying, response });
      return;
    }
    const isAnswerLost = Boolean(error?.networkError);
    reorderMachineRef?.send({ ...details, type: 'CONFLICT_REVIEW', response, isAnswerLost });
    if (isFirstStep) {
      telemetry.startReorderTelemetry(known, 'conflict_review', details?.userInitiated);
      navigateToConflictReview();
    } else {
      replaceWithConflictReview();
    }
  };
}

/** Gives what shows a changed cart to a guest who has given the reorder up before its answer. */
export function useShowLateResult() {
  const { reorderMachineRef } = useGlobalAppState();
  const { navigateToConflictReview, checkIfAtMenu } = useReorderNavigation();

  const showLateResult = (reorder: ReorderDetails): void => {
    const hasChanged = getReorderResult(reorder.response)?.__typename === 'ReorderSuccess';
    // A guest at another step is about to decide about the cart again, so they aren't interrupted.
    if (!hasChanged || reorderMachineRef?.getSnapshot().value !== 'idle') return;
    reorderMachineRef.send({ ...reorder, type: 'CONFLICT_REVIEW' });
    navigateToConflictReview();
  };
  /**
   * The answer got lost, and the cart has told it up to a minute later. A menu would ask whether the cart shall move
   * back; all else that a guest does by then goes on.
   */
  const showFoundResult = (reorder: ReorderDetails): void => {
    if (checkIfAtMenu()) showLateResult(reorder);
  };
  return { showLateResult, showFoundResult };
}

type Flags = Omit<ReturnType<typeof parseConflictResults>, 'conflictType' | 'reorderResult'>;

type Senders = Pick<
  ReturnType<typeof useReorderTelemetry>,
  'cannotReorderTelemetry' | 'maxDeliveryTelemetry' | 'missingMenuTelemetry' | 'dressingUnavailableTelemetry'
>;

/** Reports only the most serious conflict of an answer. */
export function handleConflictTelemetry(conflict: Flags & Senders): void {
  if (conflict.isCannotReorder) conflict.cannotReorderTelemetry();
  else if (conflict.isMaxDelivery) conflict.maxDeliveryTelemetry();
  else if (conflict.isMissingMenu) conflict.missingMenuTelemetry();
  else if (conflict.isDressingUnavailable) conflict.dressingUnavailableTelemetry();
}

/** Gives the details of an answer for analytics. */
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

/** Gives a function that copies the dishes, unless something prevents that. */
export function useExecuteReorder() {
  const copyToCart = useCopyToCart();

  return (
    step: ReorderStep,
    context: ReorderContext,
    details: ReorderDetails = {},
    onLateAnswer?: (response: ReorderResponse) => void,
  ) =>
    copyToCart(
      {
        orderId: details.orderId ?? context.orderId,
        lineItemId: details.lineItemId ?? context.lineItemId,
        restaurantId: details.restaurantId ?? context.restaurantId,
        // A place found in the search brings its own address, or is none that we deliver to.
        deliveryOrderDetail:
          details.deliveryOrderDetail ?? (step === 'locationSearch' ? undefined : context.deliveryOrderDetail),
      },
      { onLateAnswer },
    );
}
