import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useClient } from 'urql';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { useCheckIfMounted } from '@/device/useCheckIfStillHere';
import { useCustomer } from '@/domain/customer/customer';
import { customerNotes } from '@/domain/customer/customerNotes';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { holdLock, type PaymentIntent, type PaymentLock, usePurchaseAttempt } from '@/domain/payments/confirmPayment';
import { useOrderPaymentStateErrorHandler } from '@/domain/payments/paymentNotices';
import {
  askForPaymentState,
  cancelPayment,
  findSentOrder,
  settleEarlierPayment,
} from '@/domain/payments/paymentRequests';
import { type PaymentState, usePaymentStatePollingMachine } from '@/domain/payments/paymentStatePolling';
import {
  checkIfGiftCardMayCome,
  clearLocalStorageOrderId,
  forgetSentGiftCard,
  getOrderPaymentStateConfig,
  getSentGiftCard,
  OrderTypeValues,
  type SentGiftCard,
  storePendingPaymentInfo,
  storeSentGiftCard,
} from '@/domain/payments/pendingPayment';
import { fetchPaymentMethods } from '@/domain/payments/savedPaymentMethods';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { getApiError } from '@/order-api/getApiError';
import { findSentChange, LONGEST_DOUBT_MS, sendOnce } from '@/order-api/requests';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import type { ConfirmedMethod } from '@/services/payments/PaymentVendor';

import {
  CreateGiftCardPaymentIntentDocument,
  type CreateGiftCardPaymentIntentMutation,
  GiftCardCancelPaymentDocument,
  GiftCardPaymentStateDocument,
  SubmitGiftCardOrderUsingPaymentMethodDocument,
  type SubmitGiftCardOrderUsingPaymentMethodMutation,
} from './GiftCardPurchase.generated';
import type { GiftCardPurchaseInput } from './giftCardRules';
import { askForOrderIds, findSentGiftCard } from './sentGiftCard';

const orderType = OrderTypeValues.GiftCardOrder;

/** The order API charges the card before it answers. */
const PATIENCE_MS = 30_000;

/** The key for the last order whose payment was started. It is kept until the order API has told the outcome. */
const OPEN_ORDER_KEY = customerNotes.openGiftCardOrder;

/** This is read anew each time, as another window may have started the payment. */
const getOpenOrder = () => getStoredText(OPEN_ORDER_KEY) ?? '';

/** Keeps the note of another order, whose payment another window may have started meanwhile. */
function forgetOpenOrder(orderId: string | undefined): void {
  if (getOpenOrder() === orderId) removeStoredText(OPEN_ORDER_KEY);
}

/** Since when a window waits for the order API to start a payment, in epoch ms. Until then it has no open order. */
const STARTING_KEY = 'gift-card-payment-starting';

/** As long as such a window waits. */
const LONGEST_START_MS = 10_000;
const PAUSE_MS = 500;

/** Waits until another window has started its payment, because this window can only settle a payment that it knows. */
async function waitForOtherWindow(): Promise<void> {
  while (Math.abs(Date.now() - Number(getStoredText(STARTING_KEY))) < LONGEST_START_MS) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  }
}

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

/** Buys gift cards one at a time while the checkout is open. It outlives the form, which is new for each attempt. */
export function useGiftCardPurchase(onBought: (orderId: string) => void) {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { push, remove } = useNoticeBannersStackContext();
  const { id: customerId = '' } = useCustomer().customer;
  const { onOrderPaymentStateError } = useOrderPaymentStateErrorHandler(messages.paymentFailed);
  const config = getOrderPaymentStateConfig(useFeatureFlag('DEZO-4828-order-payment-state-config'));

  const { purchaseAttempt, incrementPurchaseAttempt: openNewForm } = usePurchaseAttempt();
  const [lock] = useState<PaymentLock>(() => ({ holders: 0 }));
  const [isCardUnderWay, setIsCardUnderWay] = useState(false);
  /** What the guest pays for here. Another window may give it up, and pay for another card. */
  const paidOrderId = useRef('');
  /** The checkout closes during a purchase only when the customer's session has ended. */
  const checkIfOpen = useCheckIfMounted();

  /** The new form lists the saved cards afresh, and "Buy now" has to go by the same cards. */
  function incrementPurchaseAttempt(): void {
    openNewForm();
    fetchPaymentMethods(client).catch(() => {});
  }

  const ask = (orderId: string) => askForPaymentState(client, GiftCardPaymentStateDocument, { orderId, orderType });
  const cancel = (input: { paymentIntentId: string }) => cancelPayment(client, GiftCardCancelPaymentDocument, input);

  const payment = usePaymentStatePollingMachine({
    ...config,
    fetchPaymentState: async ({ orderId }): Promise<PaymentState | undefined> => (orderId ? ask(orderId) : undefined),
    cancelPayment: cancel,
    clearPendingPayment({ orderId, paymentState }) {
      // The app may be closed before the customer learns of a paid card. Then the note leads them to it.
      if (paymentState?.paymentStateStatus === OrderPaymentStatus.Fulfilled) return;
      clearLocalStorageOrderId(paymentState?.orderId ?? orderId, orderType);
    },
    incrementPurchaseAttempt,
    onPaymentFulfilled: ({ orderId = '' }) => succeed(orderId),
    onPaymentStateError(context) {
      const isReleased = context.paymentState?.paymentStateStatus === OrderPaymentStatus.Released;
      // Another window has given it up, and may have bought a card instead.
      if (isReleased && paidOrderId.current && getOpenOrder() !== paidOrderId.current) fail('unknown');
      else onOrderPaymentStateError(context);
    },
  });

  function succeed(orderId: string): boolean {
    onBought(orderId);
    return true;
  }

  /** Without the customer's session, the order API doesn't tell, and the app would start anew for each question. */
  const findCard = async (sent: SentGiftCard): Promise<string | undefined> => {
    if (!checkIfOpen()) throw new Error('The checkout is closed.');
    return findSentGiftCard(client, sent);
  };

  /** Waits for the card that was sent, as long as it may still come. Meanwhile, the checkout tells the guest. */
  async function waitForSentCard(sent: SentGiftCard): Promise<string | undefined> {
    if (!checkIfGiftCardMayCome(sent)) return undefined;
    setIsCardUnderWay(true);
    const orderId = await findSentChange(() => findCard(sent), sent.sentAt + LONGEST_DOUBT_MS);
    setIsCardUnderWay(false);
    return orderId;
  }

  /** Gives the order of the card that was sent, if there is one. Rejects when the order API doesn't answer. */
  async function settleSentCard(): Promise<string | undefined> {
    const sent = getSentGiftCard(customerId);
    if (!sent) return undefined;
    const orderId = (await waitForSentCard(sent)) ?? (await findCard(sent));
    // Another window may have sent the next one meanwhile.
    if (!orderId && getSentGiftCard(customerId)?.sentAt === sent.sentAt) forgetSentGiftCard();
    return orderId;
  }

  /**
   * Makes sure that an earlier purchase isn't paid in addition to the next one. Gives the id of a payment to follow
   * instead; empty when the earlier card turns out to be bought.
   */
  async function settleEarlierPurchase(): Promise<string | undefined> {
    await waitForOtherWindow();
    const openOrderId = getOpenOrder();
    const earlier = openOrderId && (await settleEarlierPayment({ ask: () => ask(openOrderId), cancel }));
    paidOrderId.current = earlier ? openOrderId : '';
    if (earlier) {
      payment.createPayment(earlier);
      return earlier.paymentIntentId ?? '';
    }
    forgetOpenOrder(openOrderId);
    const boughtOrderId = await settleSentCard();
    if (!boughtOrderId) return undefined;
    succeed(boughtOrderId);
    return '';
  }

  const followPayment = () => {
    if (paidOrderId.current) payment.startPolling(paidOrderId.current);
  };

  /**
   * The guest has closed the vendor's sheet, so they haven't paid, and the form comes back at once. If the order API
   * still has the payment as open, it is settled before the next one.
   */
  function abandonPayment(): void {
    const { paymentIntentId } = payment.paymentState ?? {};
    payment.failPayment();
    if (paymentIntentId) cancel({ paymentIntentId }).catch(() => {});
  }

  function fail(message: keyof typeof messages, reasons: { userError?: string; systemError?: unknown } = {}): boolean {
    track('gift.purchase_failure', reasons);
    // The note stays for the next purchase, but the customer needn't be led here for it again.
    const sent = getSentGiftCard(customerId);
    if (sent) storeSentGiftCard({ ...sent, isTold: true });
    push({ id: SUBMIT_ERROR_ID, palette: 'caution', text: formatMessage(messages[message]) }, true);
    incrementPurchaseAttempt();
    return false;
  }

  /** A guest whose app or session was closed before the answer came learns the outcome now. */
  const resume = useEffectEvent(async (checkIfHere: () => boolean) => {
    const sent = getSentGiftCard(customerId);
    const mayCome = sent && checkIfGiftCardMayCome(sent);
    const orderId = await settleSentCard().catch(() => undefined);
    if (!checkIfHere() || lock.holders > 0) return;
    if (orderId) succeed(orderId);
    // A note that is gone belongs to a card that wasn't bought.
    else if (sent && !sent.isTold) fail(mayCome || getSentGiftCard(customerId) ? 'unknown' : 'failed');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each customer has their own gift cards
  useEffect(() => {
    let isHere = true;
    resume(() => isHere);
    return () => {
      isHere = false;
    };
  }, [customerId]);

  /** Asks the order API to charge a payment method. Tells whether the app is about to open another screen. */
  async function submitOrder(input: GiftCardPurchaseInput, paymentMethodId: string): Promise<boolean> {
    remove(SUBMIT_ERROR_ID);
    let sent: SentGiftCard;
    try {
      const orderIdsBefore = await askForOrderIds(client);
      // It comes last: another window may send a card until this one is noted.
      if ((await settleEarlierPurchase()) !== undefined) {
        followPayment();
        return false;
      }
      const { assetId, balance, recipientName, recipientEmail } = input;
      sent = { customerId, sentAt: Date.now(), orderIdsBefore, assetId, balance, recipientName, recipientEmail };
    } catch (error) {
      return fail('failed', { systemError: String(error) });
    }

    storeSentGiftCard(sent);
    const askForCard = () => {
      setIsCardUnderWay(true);
      return findCard(sent);
    };
    const end = await sendOnce<SubmitGiftCardOrderUsingPaymentMethodMutation, string>(
      client,
      SubmitGiftCardOrderUsingPaymentMethodDocument,
      { input: { ...input, paymentMethodId } },
      { limitMs: PATIENCE_MS, doubt: { ask: askForCard, hasHappened: () => true, movesMoney: true } },
    );
    setIsCardUnderWay(false);
    // A customer whose session has ended is led to the account's menu. After the next sign-in, they learn the outcome.
    const isRefused = end.error !== undefined && checkIfDidAuthError(end.error);
    // A refused card can't come any more, so they needn't wait for it then.
    if (isRefused) storeSentGiftCard({ ...sent, sentAt: 0 });
    if (isRefused || !checkIfOpen()) return true;
    const answer = end.data?.submitGiftCardOrderUsingPaymentMethod;
    const reasons = { userError: answer?.__typename, systemError: getApiError(end.error) };
    if (answer && answer.__typename !== 'GiftCardOrderDetail') {
      forgetSentGiftCard();
      return fail(answer.__typename === 'SubmitGiftCardOrderPaymentError' ? 'notBilled' : 'failed', reasons);
    }
    if (answer) return succeed(answer.id);
    const { fate, order: orderId } = await findSentOrder(end, async () => (await findCard(sent)) ?? null);
    if (orderId) return succeed(orderId);
    if (fate === 'missing') forgetSentGiftCard();
    // Nobody waits for it, but the next purchase asks once more.
    if (fate === 'stopped') storeSentGiftCard({ ...sent, sentAt: 0 });
    return fail(fate === 'unknown' ? 'unknown' : 'failed', reasons);
  }

  return {
    payment,
    purchaseAttempt,
    lock,
    /** Whether a sent card may still be bought. The next purchase has to wait. */
    isCardUnderWay,
    settleEarlierPurchase,
    followPayment,
    abandonPayment,

    /**
     * Forgets the purchase, as the customer learns of the card. The event counts the orders that the app has submitted
     * itself, not the payments that it has followed. Without a note that is older than the order, another window has
     * told the customer, and may have sent the next card.
     */
    endPurchase(orderId: string): void {
      if (payment.isPaymentFulfilled) {
        clearLocalStorageOrderId(payment.orderId, orderType);
        forgetOpenOrder(payment.orderId);
      } else if (getSentGiftCard(customerId)?.orderIdsBefore.includes(orderId) === false) {
        track('gift.purchase_success');
        forgetSentGiftCard();
      }
    },

    submitOrder: (input: GiftCardPurchaseInput, paymentMethodId: string) =>
      holdLock(lock, () => submitOrder(input, paymentMethodId)),

    /** Starts the payment. The app saves it before the vendor can charge the guest. */
    async createPaymentIntent(purchase: GiftCardPurchaseInput, method: ConfirmedMethod): Promise<PaymentIntent> {
      const { id, shouldSetupFutureUsage } = method;
      const variables = { input: { ...purchase, paymentMethodId: id, shouldSetupFutureUsage } };
      setStoredText(STARTING_KEY, String(Date.now()));
      const { data } = await sendOnce<CreateGiftCardPaymentIntentMutation>(
        client,
        CreateGiftCardPaymentIntentDocument,
        variables,
      );
      const { id: paymentIntentId, secret: clientSecret, orderId } = data?.createGiftCardPaymentIntent ?? {};
      removeStoredText(STARTING_KEY);
      if (!paymentIntentId || !clientSecret || !orderId) throw new Error('The order API did not start the payment.');
      setStoredText(OPEN_ORDER_KEY, orderId);
      paidOrderId.current = orderId;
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
