import type { Client } from '@urql/core';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { holdLock, type PaymentIntent, type PaymentLock, usePurchaseAttempt } from '@/domain/payments/confirmPayment';
import { useOrderPaymentStateErrorHandler } from '@/domain/payments/paymentNotices';
import { askForPaymentState, settleEarlierPayment } from '@/domain/payments/paymentRequests';
import { type PaymentState, usePaymentStatePollingMachine } from '@/domain/payments/paymentStatePolling';
import {
  clearLocalStorageOrderId,
  getOrderPaymentStateConfig,
  OrderTypeValues,
  storePendingPaymentInfo,
} from '@/domain/payments/pendingPayment';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getApiError } from '@/order-api/getApiError';
import { askAnew, sendOnce } from '@/order-api/requests';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import type { ConfirmedMethod } from '@/services/payments/PaymentVendor';

import { GiftCardPurchaseHistoryDocument, type GiftCardPurchaseHistoryQuery } from './GiftCardHistory.generated';
import {
  CreateGiftCardPaymentIntentDocument,
  type CreateGiftCardPaymentIntentMutation,
  GiftCardCancelPaymentDocument,
  type GiftCardCancelPaymentMutation,
  GiftCardPaymentStateDocument,
  SubmitGiftCardOrderUsingPaymentMethodDocument,
  type SubmitGiftCardOrderUsingPaymentMethodMutation,
} from './GiftCardPurchase.generated';
import type { GiftCardPurchaseInput } from './giftCardRules';

const orderType = OrderTypeValues.GiftCardOrder;

/** The order API charges the card before it answers. */
const PATIENCE_MS = 30_000;

/** An order whose answer got lost may be on its way: so often it is looked for, and so long apart. */
const QUESTIONS = 3;
const PAUSE_MS = 2_000;

/** The last order whose payment was started, until the order API has said what became of it. */
const OPEN_ORDER_KEY = customerNotes.openGiftCardOrder;

/** What had been bought before an order whose answer is missing, even if the app was closed meanwhile. */
const BEFORE_KEY = customerNotes.giftCardsBefore;

const getBoughtBefore = (): readonly string[] | undefined => getStoredText(BEFORE_KEY)?.split(' ');

const SUBMIT_ERROR_ID = 'gift-card-checkout-submit-error';

const messages = {
  paymentFailed: {
    id: 'gift-card-checkout.paymentFailed',
    defaultMessage: 'Something went wrong, try again in a few moments...',
  },
  failed: {
    id: 'gift-card-checkout.failed',
    defaultMessage: 'Unable to purchase gift card. Please try again later.',
  },
  notBilled: {
    id: 'gift-card-checkout.notBilled',
    defaultMessage: 'We were unable to bill your order. Please check that your card on file is valid.',
  },
  unknown: {
    id: 'gift-card-checkout.unknown',
    defaultMessage:
      'We have not heard back about your gift card. Please look at the gift cards you have bought before you try again.',
  },
} as const;

/** Rejects without an answer: then nobody can tell what is new. */
async function askForOrderIds(client: Client): Promise<string[]> {
  const { data, error } = await askAnew<GiftCardPurchaseHistoryQuery>(client, GiftCardPurchaseHistoryDocument);
  const orders = data?.giftCardPurchaseHistory?.giftCardOrders;
  if (!orders) throw error ?? new Error('The order API gave no answer.');
  return orders.map(({ id }) => id);
}

/** The order that is there now and wasn't before. */
async function findNewOrder(client: Client, before: readonly string[]): Promise<string | undefined> {
  const ids = await askForOrderIds(client);
  return ids.find((id) => !before.includes(id));
}

async function waitForNewOrder(client: Client, before: readonly string[]): Promise<string | undefined> {
  for (let question = 1; question <= QUESTIONS; question += 1) {
    const id = await findNewOrder(client, before).catch(() => undefined);
    if (id || question === QUESTIONS) return id;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  }
}

async function cancelPayment(client: Client, input: { paymentIntentId: string }): Promise<{ success: boolean }> {
  const variables = { input };
  const { data, error } = await sendOnce<GiftCardCancelPaymentMutation>(
    client,
    GiftCardCancelPaymentDocument,
    variables,
  );
  if (error) throw error;
  return { success: data?.cancelOrderPaymentIntent?.success ?? false };
}

/** Buys gift cards, one at a time, for as long as the checkout is open. It has to outlive each attempt's form. */
export function useGiftCardPurchase(onBought: (orderId: string) => void) {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const { onOrderPaymentStateError } = useOrderPaymentStateErrorHandler(messages.paymentFailed);
  const config = getOrderPaymentStateConfig(useFeatureFlag('DEZO-4828-order-payment-state-config'));

  const { purchaseAttempt, incrementPurchaseAttempt } = usePurchaseAttempt();
  const [lock] = useState<PaymentLock>(() => ({ holders: 0 }));
  const openOrderId = useRef(getStoredText(OPEN_ORDER_KEY) ?? '');

  const setOpenOrder = (orderId: string) => {
    openOrderId.current = orderId;
    if (orderId) setStoredText(OPEN_ORDER_KEY, orderId);
    else removeStoredText(OPEN_ORDER_KEY);
  };
  const ask = (orderId: string) => askForPaymentState(client, GiftCardPaymentStateDocument, { orderId, orderType });
  const cancel = (payment: { paymentIntentId: string }) => cancelPayment(client, payment);

  const payment = usePaymentStatePollingMachine({
    ...config,
    fetchPaymentState: async ({ orderId }): Promise<PaymentState | undefined> => (orderId ? ask(orderId) : undefined),
    cancelPayment: cancel,
    clearPendingPayment: ({ orderId, paymentState }) => clearLocalStorageOrderId(paymentState?.orderId ?? orderId),
    incrementPurchaseAttempt,
    onPaymentFulfilled({ orderId = '' }) {
      setOpenOrder('');
      track('gift.purchase_success');
      onBought(orderId);
    },
    onPaymentStateError: onOrderPaymentStateError,
  });

  /** A payment that was given up may still go through. Gives its id when it has to be followed instead. */
  async function settleOpenOrder(): Promise<string | undefined> {
    const orderId = openOrderId.current;
    if (!orderId) return undefined;
    const earlier = await settleEarlierPayment({ ask: () => ask(orderId), cancel });
    if (earlier) payment.createPayment(earlier);
    else setOpenOrder('');
    return earlier && (earlier.paymentIntentId ?? '');
  }

  const followOpenOrder = () => payment.startPolling(openOrderId.current);

  /**
   * The guest has closed the vendor's sheet, so nobody has paid: the form is back at once, whatever the order API says.
   * A payment that stays open there is settled before the next one.
   */
  function abandonPayment(): void {
    const { paymentIntentId } = payment.paymentState ?? {};
    payment.failPayment();
    if (paymentIntentId) cancel({ paymentIntentId }).catch(() => {});
  }

  function fail(message: keyof typeof messages, reasons: { userError?: string; systemError?: unknown } = {}): boolean {
    track('gift.purchase_failure', reasons);
    push({ id: SUBMIT_ERROR_ID, palette: 'caution', text: formatMessage(messages[message]) }, true);
    incrementPurchaseAttempt();
    return false;
  }

  function succeed(orderId: string): boolean {
    removeStoredText(BEFORE_KEY);
    track('gift.purchase_success');
    onBought(orderId);
    return true;
  }

  /** Whoever closed the app before the answer came still learns that the card is bought. */
  const tellOfLostOrder = useEffectEvent((orderId?: string) => {
    if (orderId && getBoughtBefore() && lock.holders === 0) succeed(orderId);
  });
  useEffect(() => {
    const before = getBoughtBefore();
    if (!before) return;
    let isHere = true;
    waitForNewOrder(client, before).then((orderId) => isHere && tellOfLostOrder(orderId));
    return () => {
      isHere = false;
    };
  }, [client]);

  /** Has the order API charge a payment method. Tells whether the card is bought. */
  async function submitOrder(input: GiftCardPurchaseInput, paymentMethodId: string): Promise<boolean> {
    remove(SUBMIT_ERROR_ID);
    let before: readonly string[];
    try {
      if ((await settleOpenOrder()) !== undefined) {
        followOpenOrder();
        return false;
      }
      const earlier = getBoughtBefore();
      const lateOrder = earlier && (await findNewOrder(client, earlier));
      if (lateOrder) return succeed(lateOrder);
      before = await askForOrderIds(client);
    } catch (error) {
      return fail('failed', { systemError: String(error) });
    }

    setStoredText(BEFORE_KEY, before.join(' '));
    const variables = { input: { ...input, paymentMethodId } };
    const { data, error } = await sendOnce<SubmitGiftCardOrderUsingPaymentMethodMutation>(
      client,
      SubmitGiftCardOrderUsingPaymentMethodDocument,
      variables,
      { limitMs: PATIENCE_MS },
    );
    const answer = data?.submitGiftCardOrderUsingPaymentMethod;
    if (answer?.__typename === 'GiftCardOrderDetail' && answer.id) return succeed(answer.id);

    const reasons = { userError: answer?.__typename, systemError: getApiError(error) };
    if (answer && answer.__typename !== 'GiftCardOrderDetail') {
      removeStoredText(BEFORE_KEY);
      return fail(answer.__typename === 'SubmitGiftCardOrderPaymentError' ? 'notBilled' : 'failed', reasons);
    }
    const orderId = await waitForNewOrder(client, before);
    return orderId ? succeed(orderId) : fail('unknown', reasons);
  }

  return {
    payment,
    purchaseAttempt,
    lock,
    settleOpenOrder,
    followOpenOrder,
    abandonPayment,
    submitOrder: (input: GiftCardPurchaseInput, paymentMethodId: string) =>
      holdLock(lock, () => submitOrder(input, paymentMethodId)),

    /** The payment is known to the app before the vendor may take it. */
    async createPaymentIntent(purchase: GiftCardPurchaseInput, method: ConfirmedMethod): Promise<PaymentIntent> {
      const { id, shouldSetupFutureUsage } = method;
      const variables = { input: { ...purchase, paymentMethodId: id, shouldSetupFutureUsage } };
      const { data } = await sendOnce<CreateGiftCardPaymentIntentMutation>(
        client,
        CreateGiftCardPaymentIntentDocument,
        variables,
      );
      const { id: paymentIntentId, secret: clientSecret, orderId } = data?.createGiftCardPaymentIntent ?? {};
      if (!paymentIntentId || !clientSecret || !orderId) throw new Error('The order API did not start the payment.');
      setOpenOrder(orderId);
      storePendingPaymentInfo(orderId, orderType, purchase.assetId);
      payment.createPayment({
        orderId,
        paymentIntentId,
        paymentStateExpiration: Date.now(),
        paymentStateStatus: OrderPaymentStatus.Created,
      });
      return { paymentIntentId, clientSecret };
    },
  };
}

export type GiftCardPurchase = ReturnType<typeof useGiftCardPurchase>;
