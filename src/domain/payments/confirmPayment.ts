import { useEffect, useRef, useState } from 'react';

import type { ConfirmAnswer, ConfirmedMethod, StartPayment } from '@/services/payments/PaymentVendor';

import { StripeLogger } from './paymentNotices';
import {
  fallbackToSavedPaymentMethod,
  hideVendorSecrets,
  NO_PAYMENT_METHOD_NEEDED,
  type SavedCard,
} from './paymentRules';

/** A payment that the order API has started. The vendor can't charge the guest before it has `clientSecret`. */
export interface PaymentIntent {
  paymentIntentId: string;
  clientSecret: string;
}

export interface ConfirmInputs {
  /** Whether the order API places the order itself when it is paid. If not, the app submits the order. */
  isAsyncPaymentsEnabled: boolean;
  /** The total in cents. */
  total: number;
  paymentMethods: readonly SavedCard[];
  /** The label of the guest's choice in the vendor's form; empty without a choice. */
  selectedPaymentMethod: string;
  trackStripeUsage: (payload: { event: string; [detail: string]: unknown }) => void;
  startStripeConfirmation?: () => void;
  finishStripeConfirmation?: () => void;
  confirmStripe: (startPayment?: StartPayment) => Promise<ConfirmAnswer>;
  /**
   * Gives the id of an earlier payment for the same order that can't be canceled any more; empty for one without an id,
   * and undefined when there is none. Rejects when that can't be found out.
   */
  settleEarlierPayment: () => Promise<string | undefined>;
  createPaymentIntent: (method: ConfirmedMethod) => Promise<PaymentIntent>;
  /** Is called when the order shall be charged to this payment method. */
  onOrderReadyForPayment: (paymentMethodId: string) => void;
  /** Is called when the payment is under way. From then on, the order API knows its state. */
  onIntentConfirmed: (paymentIntentId: string) => void;
  /** Is called when nothing was charged. `message` is the vendor's text; undefined when the app itself failed. */
  onPaymentFailure: (message?: string) => void;
  onPaymentCanceled: () => void;
}

const failedInApp: ConfirmAnswer = { status: 'failed', message: '' };

/** The vendor may never report the end of a payment. Guests have this time for their bank's checks. */
const PATIENCE_MS = 4 * 60_000;

/** Pays for an order with the chosen method. Each call ends in exactly one of the four callbacks. */
export async function confirmPayment(getInputs: () => ConfirmInputs): Promise<void> {
  const { paymentMethods, selectedPaymentMethod, total, isAsyncPaymentsEnabled, ...inputs } = getInputs();
  const { trackStripeUsage } = inputs;
  const savedCard = fallbackToSavedPaymentMethod(paymentMethods);

  if (!selectedPaymentMethod && savedCard) {
    trackStripeUsage({ event: 'confirming_with_fallback' });
    return inputs.onOrderReadyForPayment(savedCard.id);
  }
  if (total === 0) {
    trackStripeUsage({ event: 'confirming_with_zero_total' });
    return inputs.onOrderReadyForPayment(savedCard?.id ?? NO_PAYMENT_METHOD_NEEDED);
  }

  inputs.startStripeConfirmation?.();
  let intent: PaymentIntent | undefined;
  let answer: ConfirmAnswer = failedInApp;
  let isOver = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let giveUp = () => {};
  const isLate = new Promise<ConfirmAnswer>((resolve) => {
    giveUp = () => resolve(failedInApp);
  });
  const startPayment: StartPayment = async (method) => {
    if (!isOver) intent = await getInputs().createPaymentIntent(method);
    // The guest was told that the payment failed. Without the secret, the vendor can't charge them after that.
    if (isOver || !intent) throw new Error('The payment is over.');
    timer = setTimeout(giveUp, PATIENCE_MS);
    return intent.clientSecret;
  };
  try {
    const earlier = await inputs.settleEarlierPayment();
    if (earlier !== undefined) return getInputs().onIntentConfirmed(earlier);
    answer = await Promise.race([inputs.confirmStripe(isAsyncPaymentsEnabled ? startPayment : undefined), isLate]);
  } catch (error) {
    StripeLogger.logGenericError(hideVendorSecrets(String(error), 'An error with a secret'));
  } finally {
    isOver = true;
    clearTimeout(timer);
    getInputs().finishStripeConfirmation?.();
  }
  takeAnswer(answer, intent, getInputs());
}

function takeAnswer(answer: ConfirmAnswer, intent: PaymentIntent | undefined, inputs: ConfirmInputs): void {
  const { trackStripeUsage } = inputs;
  if (answer.status === 'canceled') {
    StripeLogger.logCancelation();
    trackStripeUsage({ event: 'result_canceled' });
    inputs.onPaymentCanceled();
  } else if (answer.status === 'completed') {
    StripeLogger.logConfirmResult(answer.status);
    trackStripeUsage({ event: 'result_completed', result: { status: answer.status } });
    if (intent) inputs.onIntentConfirmed(intent.paymentIntentId);
    else inputs.onOrderReadyForPayment(answer.paymentMethodId);
  } else {
    const error = hideVendorSecrets(answer.message, 'A text with a secret');
    StripeLogger.logConfirmError(error);
    trackStripeUsage({ event: 'result_failed', error });
    // The vendor may have the money in spite of the error. So the order API is asked before the guest can pay again.
    const isOpen = intent !== undefined && !answer.code;
    if (isOpen) {
      trackStripeUsage({ event: 'result_failed_with_payment_state', error });
      inputs.onIntentConfirmed(intent.paymentIntentId);
    } else {
      inputs.onPaymentFailure(answer.message || undefined);
    }
  }
}

/** Counts the attempts to pay. The number is part of the payment form's key, so that each attempt gets a new form. */
export function usePurchaseAttempt() {
  const [purchaseAttempt, setPurchaseAttempt] = useState(0);
  return { purchaseAttempt, incrementPurchaseAttempt: () => setPurchaseAttempt((attempt) => attempt + 1) };
}

/** Is held while an order is being paid or submitted. It outlives the payment form, which is new for each attempt. */
export interface PaymentLock {
  holders: number;
}

export async function holdLock<Result>(lock: PaymentLock, work: () => Promise<Result>): Promise<Result> {
  lock.holders += 1;
  try {
    return await work();
  } finally {
    lock.holders -= 1;
  }
}

/** Gives a function that pays with the latest inputs. Its identity doesn't change, and it ignores a second press. */
export function useStripeConfirmPayment(inputs: ConfirmInputs, givenLock?: PaymentLock) {
  const latest = useRef(inputs);
  useEffect(() => {
    latest.current = inputs;
  });
  const [ownLock] = useState<PaymentLock>(() => ({ holders: 0 }));
  const lock = givenLock ?? ownLock;
  const [confirm] = useState(() => async () => {
    if (lock.holders === 0) await holdLock(lock, () => confirmPayment(() => latest.current));
  });
  return { confirmPayment: confirm };
}
