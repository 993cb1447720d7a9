import { useRef, useState, useSyncExternalStore } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { useClient } from 'urql';

import { createListeners } from '@/common/functions/createListeners';
import { noop } from '@/common/functions/functions';
import { getStoredText, setStoredText, useAsyncStorage } from '@/device/storage/storage';
import { InFlightDeliveryOrderDocument } from '@/domain/cart/InFlightDeliveryOrder.generated';
import { useCustomer } from '@/domain/customer/customer';
import { customerNotes } from '@/domain/customer/customerNotes';
import { useOrderFeedbackNotifications } from '@/domain/notifications/orderFeedbackNotifications';
import { LastOrderStatusDocument } from '@/domain/orders/LastOrderStatus.generated';
import { useEssentialMachines } from '@/domain/session/EssentialMachinesProvider';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { askAnew, askNetworkInTime, sendOnce } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { OrderStatusPollingDocument } from '../data/OrderStatus.generated';
import {
  CancelOrderV2Document,
  type CancelOrderV2Mutation,
  OrderCancelationStatusDocument,
  type OrderCancelationStatusQuery,
} from './OrderCancellation.generated';

/** The order API asks the kitchen and the bank before it answers. */
const PATIENCE_MS = 20_000;

/** After this time, the kitchen has decided about a cancellation. */
const DECISION_MS = 10_000;

const PENDING_BANNER_MS = 5_000;

export const cancellationMessages = defineMessages({
  success: {
    id: 'orderCancellation.success',
    defaultMessage:
      'Your order has been successfully canceled. Your refund will post back to your card within 3-5 business days.',
  },
  refundFailed: {
    id: 'orderCancellation.refundFailed',
    defaultMessage:
      'Your order has been successfully canceled, but your refund did not process correctly. Please reach out to our customer support team to issue a refund to your account.',
  },
  pending: {
    id: 'orderCancellation.pending',
    defaultMessage:
      "We're working to cancel your order. If the cancellation is successful, your refund will be processed to your card within 3-5 business days.",
  },
  pendingFailed: {
    id: 'orderCancellation.pendingFailed',
    defaultMessage:
      'Unfortunately, we were unable to cancel your order. Please contact customer support for further assistance.',
  },
  failed: {
    id: 'orderCancellation.failed',
    defaultMessage: 'We were unable to cancel your order. Please try again.',
  },
  alreadyPreparing: {
    id: 'orderCancellation.alreadyPreparing',
    defaultMessage:
      'We\'re sorry, we\'re unable to cancel your order as our team is already preparing it. Our support team can be reached at "Contact Us" in the Account menu.',
  },
  askSupport: {
    id: 'orderCancellation.askSupport',
    defaultMessage: 'We were unable to cancel your order. Please reach out to customer support.',
  },
  noAnswerYet: {
    id: 'orderCancellation.noAnswerYet',
    defaultMessage: 'We have not heard back about your cancellation yet. We will tell you as soon as we know.',
  },
  outcomeUnknown: {
    id: 'orderCancellation.outcomeUnknown',
    defaultMessage: 'We have not heard back about your cancellation. Please look at your order before you try again.',
  },
});

type Answer = CancelOrderV2Mutation['cancelOrderV2'];

interface Outcome {
  result: 'canceled' | 'canceled-without-refund' | 'pending' | 'refused';
  message: keyof typeof cancellationMessages;
  /** The order API's reason for a refusal. */
  reason?: string;
}

/**
 * Whether the first copy of a cancellation may have canceled the order. A browser may send a request twice; the second is
 * refused, or stopped without an answer.
 */
const checkIfRepeated = (answer: Answer | undefined) => !answer || answer.__typename === 'OrderAlreadyCanceled';

/** Reads what the answer means for the order and the guest. */
export function readCancellation(answer: Answer | undefined): Outcome {
  switch (answer?.__typename) {
    case 'CancelOrderSuccessAsync':
      if (answer.success) return { result: 'pending', message: 'pending' };
      break;
    case 'CancelOrderSuccess':
      if (answer.success) return { result: 'canceled', message: 'success' };
      break;
    case 'CancelSuccessRefundFailed':
      return { result: 'canceled-without-refund', message: 'refundFailed', reason: answer.errorMessage };
    case 'CancellationFailedWithDelivery':
    case 'CancellationLimitExceeded':
    case 'OrderAlreadyCanceled':
      return { result: 'refused', message: 'askSupport', reason: answer.errorMessage };
    case 'OrderAlreadySentToKitchen':
      return { result: 'refused', message: 'alreadyPreparing', reason: answer.errorMessage };
    case 'CancelOrderFailed':
      return { result: 'refused', message: 'failed', reason: answer.errorMessage };
  }
  return { result: 'refused', message: 'failed' };
}

/** The ids of the orders whose cancellation was sent, until the app knows what has come of it. */
let unsettledIds: readonly string[] = [];
const changes = createListeners();

function setUnsettledIds(ids: readonly string[]): void {
  unsettledIds = ids;
  changes.tell();
}

/** Whether a cancellation of the order may still come through, on whichever page it began. */
export const useIsCancellationUnsettled = (orderId: string | undefined): boolean =>
  useSyncExternalStore(changes.follow, () => orderId !== undefined && unsettledIds.includes(orderId));

const readOrderIds = (note: string | null): string[] => note?.split(',') ?? [];

/** The order API doesn't tell that a refund has failed, so the device keeps the order's id. */
function noteFailedRefund(orderId: string): void {
  const orderIds = readOrderIds(getStoredText(customerNotes.failedRefunds));
  setStoredText(customerNotes.failedRefunds, [...orderIds, orderId].join());
}

/** Whether the order was canceled on this device, and its refund has failed. */
export function useHasRefundFailed(orderId: string): boolean {
  const [note] = useAsyncStorage(customerNotes.failedRefunds);
  return readOrderIds(note).includes(orderId);
}

interface CancelOrderOptions {
  orderId: string;
  restaurantId: string;
  /** Called when the order is canceled, even if the refund has failed. */
  onSuccess?: () => void;
  /** Called when the kitchen has to decide. */
  onAsyncCancelation?: () => void;
  onError?: () => void;
  /** Called when the answer got lost and the order doesn't appear as canceled. */
  onOutcomeUnknown?: () => void;
}

/**
 * Cancels an order, and tells the guest the outcome. After the start it works without its component: the guest reads
 * the kitchen's late decision on any screen, unless they have signed out.
 */
export function useCancelOrderV2({
  orderId,
  restaurantId,
  onSuccess,
  onAsyncCancelation,
  onError,
  onOutcomeUnknown,
}: CancelOrderOptions) {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const { authMachineRef } = useEssentialMachines();
  const { cancelScheduledOrderFeedbackNotification } = useOrderFeedbackNotifications();
  const { id: customerId } = useCustomer().customer;
  const [isCancellingOrder, setIsCancellingOrder] = useState(false);
  const isRunning = useRef(false);
  const attempts = useRef(0);
  const lastRefusal = useRef('');

  const forgetOrder = () => {
    void cancelScheduledOrderFeedbackNotification(orderId).catch(noop);
    onSuccess?.();
    // The home screen may be open by now, with a banner about this order.
    void askNetworkInTime(client, LastOrderStatusDocument);
    // A canceled delivery no longer prevents another one. The cache has to learn that.
    void askNetworkInTime(client, InFlightDeliveryOrderDocument);
  };

  const succeed = () => {
    push({ text: formatMessage(cancellationMessages.success), palette: 'success' });
    track('order_cancel.success');
    forgetOrder();
  };

  const wait = (message: 'pending' | 'noAnswerYet') => {
    push({
      text: formatMessage(cancellationMessages[message]),
      palette: 'neutral',
      autoHideTimeout: PENDING_BANNER_MS,
    });
    onAsyncCancelation?.();
  };

  const refuse = (
    message: keyof typeof cancellationMessages,
    { id = '', reason }: { id?: string; reason?: string } = {},
  ) => {
    const text = formatMessage(cancellationMessages[message]);
    lastRefusal.current = id;
    push({ id, text, palette: 'caution' }, true);
    track('order_cancel.failure', { reason: reason ?? text });
  };

  /** The kitchen's decision; null while it is open, and undefined when the order API doesn't answer. */
  async function readDecision(): Promise<string | null | undefined> {
    const question = { variables: { id: orderId } };
    const { data, error } = await askAnew<OrderCancelationStatusQuery>(
      client,
      OrderCancelationStatusDocument,
      question,
    );
    const status = error ? undefined : data?.orderStatus;
    return status?.__typename === 'OrderStatus' ? status.canceledStatus : undefined;
  }

  const checkIfSignedIn = () => authMachineRef.getSnapshot().matches({ session: 'loggedIn' });

  /** Shows a late decision on the screen that is open by then. */
  function tellDecision(decision?: string | null): void {
    if (decision === 'CANCELED_SUCCESS') {
      succeed();
      // The page that began the cancellation may be closed, while another one shows the order.
      void askAnew(client, OrderStatusPollingDocument, { variables: { id: orderId } });
    }
    if (decision === 'ORDER_ALREADY_STARTED') {
      const id = 'in-app-cancellation.async-cancellation-failure';
      push({ id, text: formatMessage(cancellationMessages.pendingFailed), palette: 'caution' }, true);
      track('order_cancel.async-cancelation.failure');
    }
  }

  async function followUp(): Promise<void> {
    const attempt = attempts.current;
    const isStillAsked = () => attempt === attempts.current && checkIfSignedIn();
    await new Promise((resolve) => setTimeout(resolve, DECISION_MS));
    if (!isStillAsked()) return;
    const decision = await readDecision();
    if (isStillAsked()) tellDecision(decision);
  }

  async function send(customerId: string): Promise<void> {
    const input = {
      orderId,
      customerId,
      restaurantId,
      reason: 'customer initiated cancel',
      origin: 'customer cancel',
      refund: true,
    };
    setUnsettledIds([...unsettledIds, orderId]);
    const { outcome, data, found } = await sendOnce<CancelOrderV2Mutation, string | null>(
      client,
      CancelOrderV2Document,
      { input },
      {
        limitMs: PATIENCE_MS,
        checkAnswer: ({ cancelOrderV2: answer }) => !checkIfRepeated(answer),
        doubt: {
          ask: readDecision,
          hasHappened: (decision) => decision === 'CANCELED_SUCCESS' || decision === 'ORDER_ALREADY_STARTED',
          movesMoney: true,
          onWaiting: () => wait('noAnswerYet'),
          doubtsRefusal: true,
        },
      },
    );
    setUnsettledIds(unsettledIds.filter((id) => id !== orderId));
    if (outcome === 'unknown' || found) {
      if (!checkIfSignedIn()) return;
      if (found) {
        tellDecision(found);
        return onError?.();
      }
      refuse('outcomeUnknown', { id: 'in-app-cancellation.outcome-unknown' });
      return onOutcomeUnknown?.();
    }
    const answer = data?.cancelOrderV2;
    const { result, message, reason } = readCancellation(answer);
    if (result === 'canceled') return succeed();
    if (result === 'pending') {
      wait('pending');
      track('order_cancel.async-cancelation.start');
      void followUp();
      return;
    }
    refuse(message, { id: answer?.__typename, reason });
    onError?.();
    if (result === 'canceled-without-refund') {
      noteFailedRefund(orderId);
      forgetOrder();
    }
    if (checkIfRepeated(answer)) void followUp();
  }

  async function cancelOrder(): Promise<void> {
    if (isRunning.current || !customerId || !orderId || !restaurantId) return;
    isRunning.current = true;
    attempts.current += 1;
    remove(lastRefusal.current);
    setIsCancellingOrder(true);
    await send(customerId);
    isRunning.current = false;
    setIsCancellingOrder(false);
  }

  return { cancelOrder, isCancellingOrder };
}
