import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { getCartQueue } from '@/domain/cart/cartQueue';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { holdLock, type PaymentIntent, type PaymentLock } from '@/domain/payments/confirmPayment';
import { useOrderPaymentStateErrorHandler, useSignOutWhilePaying } from '@/domain/payments/paymentNotices';
import { askForPaymentState, cancelPayment, settleEarlierPayment } from '@/domain/payments/paymentRequests';
import { type PaymentState, usePaymentStatePollingMachine } from '@/domain/payments/paymentStatePolling';
import {
  checkIfFailureWasAlreadyShown,
  checkIfOrderMayCome,
  clearLocalStorageOrderId,
  getLocalStorageOrderId,
  getOrderPaymentStateConfig,
  isOrderPaymentStatePending,
  OrderTypeValues,
} from '@/domain/payments/pendingPayment';
import { useCustomerData, useIsLoggedIn } from '@/domain/session/authState';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import type { ConfirmedMethod } from '@/services/payments/PaymentVendor';

import { SIDE_PATIENCE_MS } from '../askApi';
import type { OrderingActor } from '../ordering/orderingMachine';
import { checkIfCreditShows } from '../ordering/orderingRules';
import type { SubmitOrderInput } from '../ordering/orderingSetup';
import { BagCancelPaymentDocument, BagPaymentStateDocument } from './BagPayment.generated';
import { usePaymentIntentCreation } from './createPaymentIntent';
import { askForPlacedOrder, useSubmitOrder } from './submitOrder';

const orderType = OrderTypeValues.TureenOrder;

const overStatuses: readonly unknown[] = [OrderPaymentStatus.Failed, OrderPaymentStatus.Released];

/** Leaves out a failure that the guest has already seen, so that it isn't shown again. */
function leaveOutToldFailure(state: PaymentState | undefined): PaymentState | undefined {
  const { paymentStateStatus: status, paymentStateError, paymentIntentId } = state ?? {};
  const hasFailed = status === OrderPaymentStatus.Failed || Boolean(paymentStateError);
  if (status === OrderPaymentStatus.Fulfilled || !hasFailed) return state;
  if (!checkIfFailureWasAlreadyShown(paymentIntentId)) return state;
  return { ...state, paymentStateStatus: OrderPaymentStatus.Released, paymentStateError: undefined };
}

/** The bag's payments, while its screen is open. Other payments, such as those for gift cards, are separate. */
export function useBagPayments() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const isLoggedIn = useIsLoggedIn();
  const customerId = useCustomerData()?.id;
  const config = getOrderPaymentStateConfig(useFeatureFlag('DEZO-4828-order-payment-state-config'));
  const { onOrderPaymentStateError } = useOrderPaymentStateErrorHandler();
  const { createPaymentIntent } = usePaymentIntentCreation();
  const orderingActorRef = useRef<OrderingActor>(null);
  const [lock] = useState<PaymentLock>(() => ({ holders: 0 }));

  const getBag = () => {
    if (!orderingActorRef.current) throw new Error('The bag is closed.');
    return orderingActorRef.current.getSnapshot().context;
  };
  const tellBag = (
    type: 'HAS_STARTED_POLLING' | 'INCREMENT_PURCHASE_ATTEMPT' | 'PAYMENT_FULFILLED' | 'PAYMENT_CANCELED',
  ) => orderingActorRef.current?.send({ type });

  /** An order that was submitted without its own payment counts as paid once it is placed. */
  async function askForPayment(orderId: string, mayBePlaced: boolean): Promise<PaymentState | undefined> {
    const mayCome = checkIfOrderMayCome(orderId, customerId);
    // The bag waits for the answer. Without a sign of a payment, it opens as soon as the patience for side data ends.
    const limitMs = mayBePlaced ? undefined : SIDE_PATIENCE_MS;
    try {
      const state = await askForPaymentState(client, BagPaymentStateDocument, { orderId, orderType, limitMs });
      const isOver = !state || overStatuses.includes(state.paymentStateStatus);
      if (!isOver || !mayBePlaced) return state;
      if (await askForPlacedOrder(client, orderId)) {
        return { orderId, paymentStateStatus: OrderPaymentStatus.Fulfilled };
      }
      // An earlier payment that failed says nothing about an order that was sent after it.
      if (!mayCome) return mayCome === undefined ? state : undefined;
    } catch (error) {
      if (!mayCome) throw error;
    }
    return { orderId, paymentStateStatus: OrderPaymentStatus.Approved };
  }

  const cancel = (input: { paymentIntentId: string }) => cancelPayment(client, BagCancelPaymentDocument, input);

  /** Settles the payment of an earlier order, when the guest already has a new bag and hasn't heard the outcome. */
  async function settleFormerOrder(orderId: string): Promise<void> {
    const { paymentStateStatus: status, paymentStateExpiration = Number.NaN } =
      (await askForPayment(orderId, true)) ?? {};
    const isOpen = isOrderPaymentStatePending(status, paymentStateExpiration, config.paymentStateExpirationTolerance);
    // Without a status, the order belongs to another customer, who may sign in again.
    if (!status || isOpen) return;
    clearLocalStorageOrderId(orderId);
    if (status !== OrderPaymentStatus.Fulfilled) return;
    const text = { id: 'bag.formerOrderPlaced', defaultMessage: 'Your last order is paid and placed.' };
    push({ palette: 'success', text: formatMessage(text) });
  }

  const payment = usePaymentStatePollingMachine({
    ...config,
    async fetchPaymentState({ orderId = '', isFollowed }) {
      const pendingOrderId = getLocalStorageOrderId().orderId;
      const followedOrderId = orderId || pendingOrderId;
      if (!isLoggedIn || !followedOrderId) return undefined;
      if (pendingOrderId && pendingOrderId !== followedOrderId) await settleFormerOrder(pendingOrderId);
      try {
        return leaveOutToldFailure(
          await askForPayment(followedOrderId, isFollowed || followedOrderId === pendingOrderId),
        );
      } catch (error) {
        // The order can't come any more: the guest need not wait for the network, too.
        if (checkIfOrderMayCome(followedOrderId, customerId) === false) return undefined;
        throw error;
      }
    },
    cancelPayment: cancel,
    clearPendingPayment: ({ orderId, paymentState }) => clearLocalStorageOrderId(paymentState?.orderId ?? orderId),
    incrementPurchaseAttempt: () => tellBag('INCREMENT_PURCHASE_ATTEMPT'),
    onPaymentFulfilled: () => tellBag('PAYMENT_FULFILLED'),
    onPaymentCanceled: () => tellBag('PAYMENT_CANCELED'),
    onPaymentStateError(context) {
      tellBag('PAYMENT_CANCELED');
      onOrderPaymentStateError(context);
    },
  });

  const hasTriedToPay = useRef(false);
  // After a sign-out, the bag closes with its notices. So this notice waits for that.
  useSignOutWhilePaying(
    () => hasTriedToPay.current,
    () => getCartQueue(client).refresh(),
  );

  const settle = async (): Promise<string | undefined> => {
    hasTriedToPay.current = true;
    // The bag may have been paid for in another window, or on another phone.
    const ask = () => askForPayment(getBag().cart.orderId, true);
    const earlier = await settleEarlierPayment({ ask, cancel });
    if (earlier) payment.createPayment(earlier);
    return earlier && (earlier.paymentIntentId ?? '');
  };

  const hasCartChanged = useRef(false);
  const { submitOrder, checkWantedTime, readAgreedCart, tellOfChange } = useSubmitOrder({
    settleEarlierPayment: settle,
    followPayment() {
      // The wait for the payment takes the place of "Placing your order".
      tellBag('HAS_STARTED_POLLING');
      payment.startPolling(getBag().cart.orderId);
    },
  });

  return {
    payment,
    orderingActorRef,
    submitOrder: (input: SubmitOrderInput) => holdLock(lock, () => submitOrder(input)),
    lock,
    settleEarlierPayment: settle,
    checkWantedTime: () => checkWantedTime(getBag().wantedTime),
    /** Whether the last payment wasn't started because the bag has changed. The guest has seen a notice. */
    hasCartChanged,
    /** Starts the payment for the current bag. The app stores it before the vendor can charge the guest. */
    async createPaymentIntent(method: ConfirmedMethod): Promise<PaymentIntent> {
      const bag = getBag();
      const cart = await readAgreedCart({ ...bag, shouldUseCredit: checkIfCreditShows(bag) });
      hasCartChanged.current = !cart;
      if (!cart) throw new Error('The bag has changed.');
      const intent = await createPaymentIntent(bag, method);
      if (!intent) {
        // The chosen time may be gone. Then the bag loads anew, with another one.
        hasCartChanged.current = !cart.wantedTimes.some(({ time }) => time === bag.wantedTime?.time);
        if (hasCartChanged.current) tellOfChange();
        throw new Error('The order API did not start the payment.');
      }
      const { paymentIntentId } = intent;
      orderingActorRef.current?.send({ type: 'CHANGE_PAYMENT_METHOD', params: { paymentMethodId: paymentIntentId } });
      payment.createPayment({
        orderId: bag.cart.orderId,
        paymentIntentId,
        paymentStateExpiration: Date.now(),
        paymentStateStatus: OrderPaymentStatus.Created,
      });
      return intent;
    },
  };
}

export type PayableBag = ReturnType<typeof useBagPayments>;
