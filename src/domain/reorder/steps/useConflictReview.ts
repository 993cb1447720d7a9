import { useNavigation, useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import { useNetworkErrorNotice } from '@/domain/cart/useChangeCart';
import { useFindDeliveryInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { getReorderResult, type ReorderResponse, useCopyToCart } from '../copying/useCopyToCart';
import type { ReorderDetails } from '../ReorderDetails';
import type { ReorderContext, ReorderStep } from '../reorderContext';
import { reorderLogger } from '../reorderLogger';
import { useReorderState } from '../useReorderState';
import { useReorderTelemetry } from '../useReorderTelemetry';
import { useActiveBagWarning } from './openStep';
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
  const checkIfStillHere = useCheckIfStillHere();
  const { reorderMachineRef } = useGlobalAppState();
  const { currentStep, previousEvent: context } = useReorderState();
  const findDeliveryInFlight = useFindDeliveryInFlight();
  const { navigateToConflictReview, replaceWithConflictReview } = useReorderNavigation();
  const executeReorder = useExecuteReorder();
  const warnOfActiveBag = useActiveBagWarning();
  const showNetworkErrorNotice = useNetworkErrorNotice();
  const showLateResult = useShowLateResult();
  const telemetry = useReorderTelemetry();

  return async (details?: ReorderDetails): Promise<void> => {
    reorderLogger.info('Conflict Review', details);
    // A second press would copy the dishes a second time.
    if (reorderMachineRef?.getSnapshot().context.reordering) return;
    const isFirstStep = currentStep === 'idle';
    reorderMachineRef?.send({ ...details, type: 'SET_REORDERING' });
    const copying = reorderMachineRef?.getSnapshot().context;
    // The answer has already come, and this screen is closing.
    if (copying && !copying.reordering) return;
    // The context stays the same object until the next event. A new one means that the guest has given up or gone on.
    const checkIfWaitedFor = () => reorderMachineRef?.getSnapshot().context === copying;

    // A guest who leaves the screen gives up, and can begin another reorder at once.
    const stopListening = navigation.addListener('blur', () => {
      if (checkIfWaitedFor()) reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
    });
    const inFlightDeliveryOrderId = checkIfDelivery(details, context) ? await findDeliveryInFlight() : undefined;
    stopListening();
    if (!checkIfWaitedFor()) return;
    if (inFlightDeliveryOrderId) {
      reorderMachineRef?.send({ type: 'CANCEL_REORDER' });
      const notice = { pathname: '/delivery-order-in-flight', params: { orderId: inFlightDeliveryOrderId } } as const;
      if (isFirstStep) router.navigate(notice);
      else router.replace(notice);
      return;
    }

    const known = details ?? context;
    if (currentStep === 'locationConfirmation') telemetry.continueToBagTelemetry(known);
    const end = await executeReorder(currentStep, context, details, (lateResponse) =>
      showLateResult({ ...copying, response: lateResponse }),
    );
    const { outcome, data: response, error } = end;
    const isWaitedFor = checkIfWaitedFor();
    if (outcome === 'held-back' && !isWaitedFor) return;
    const isHere = isWaitedFor && checkIfStillHere();
    if (isHere && outcome === 'held-back') {
      warnOfActiveBag({ ...copying, knownCart: end.cart });
      return;
    }
    if (isHere && outcome === 'not-sent') {
      reorderMachineRef?.send({ type: isFirstStep ? 'CANCEL_REORDER' : 'STOP_REORDERING' });
      showNetworkErrorNotice({ error });
      return;
    }

    const { reorderResult, conflictType, ...flags } = parseConflictResults(response);
    reorderLogger.info('Conflict Results', reorderResult, conflictType);
    telemetry.conflictReviewTelemetry({ ...known, reorderResult, conflictType });
    handleConflictTelemetry({ ...flags, ...telemetry });

    if (!isHere) {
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

const LATE_RESULT_ID = 'reorder.late-result';

const lateResultMessages = {
  bagHasMoved: { id: 'reorder.bagHasMoved', defaultMessage: 'Your bag has moved to {restaurant}.' },
  dishHasCome: { id: 'reorder.dishHasCome', defaultMessage: 'The dish has been added to your bag.' },
};

/**
 * Gives a function that tells of a changed cart when the guest has given the reorder up before its answer. A menu would
 * ask whether the cart shall move back, so the bag opens there. All else that a guest does goes on.
 */
export function useShowLateResult() {
  const { formatMessage } = useIntl();
  const { replace } = useNoticeBannersStackContext();
  const { reorderMachineRef } = useGlobalAppState();
  const { navigateToConflictReview, checkIfAtMenu } = useReorderNavigation();

  return (reorder: ReorderDetails): void => {
    const result = getReorderResult(reorder.response);
    if (result?.__typename !== 'ReorderSuccess') return;
    if (checkIfAtMenu() && reorderMachineRef?.getSnapshot().value === 'idle') {
      reorderMachineRef.send({ ...reorder, onMoved: undefined, type: 'CONFLICT_REVIEW' });
      navigateToConflictReview();
      return;
    }
    const { bagHasMoved, dishHasCome } = lateResultMessages;
    const text = formatMessage(reorder.lineItemId ? dishHasCome : bagHasMoved, {
      restaurant: result.cart.restaurant.name,
    });
    replace({ id: LATE_RESULT_ID, text, palette: 'neutral' });
  };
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
        restaurantSlug: details.restaurantSlug ?? context.restaurantSlug,
        knownCart: details.knownCart ?? context.knownCart,
        // A place found in the search brings its own address, or is none that we deliver to.
        deliveryOrderDetail:
          details.deliveryOrderDetail ?? (step === 'locationSearch' ? undefined : context.deliveryOrderDetail),
      },
      { onLateAnswer },
    );
}
