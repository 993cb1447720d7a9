import { useEffect, useRef, useState } from 'react';

import type { ConfirmAnswer, ConfirmedMethod, StartPayment } from '@/services/payments/PaymentVendor';

import { StripeLogger } from './paymentNotices';
import {
  fallbackToSavedPaymentMethod,
  hideVendorSecrets,
  NO_PAYMENT_METHOD_NEEDED,
  type SavedCard,
} from './paymentRules';

/** A payment that the order API has started. Nobody is charged before the vendor has the secret. */
export interface PaymentIntent {
  paymentIntentId: string;
  clientSecret: string;
}

export interface ConfirmInputs {
  /** The order API places the order once it has the money; without it, the app submits the order itself. */
  isAsyncPaymentsEnabled: boolean;
  /** Cents. */
  total: number;
  paymentMethods: readonly SavedCard[];
  /** The label of what the guest has picked in the vendor's form; empty when nothing. */
  selectedPaymentMethod: string;
  trackStripeUsage: (payload: { event: string; [detail: string]: unknown }) => void;
  startStripeConfirmation?: () => void;
  finishStripeConfirmation?: () => void;
  confirmStripe: (startPayment?: StartPayment) => Promise<ConfirmAnswer>;
  /**
   * Gives the id of a payment for the same order that can't be called off any more, empty for one without an id. With
   * none, nobody else pays for the order. Rejects when nobody can tell.
   */
  settleEarlierPayment: () => Promise<string | undefined>;
  createPaymentIntent: (method: ConfirmedMethod) => Promise<PaymentIntent>;
  /** The order is to be charged to this payment method. */
  onOrderReadyForPayment: (paymentMethodId: string) => void;
  /** The payment is under way: the order API knows the rest. */
  onIntentConfirmed: (paymentIntentId: string) => void;
  /** Nothing was charged. The message is the vendor's, for the guest; there is none when the app itself failed. */
  onPaymentFailure: (message?: string) => void;
  onPaymentCanceled: () => void;
}

const failedInApp: ConfirmAnswer = { status: 'failed', message: '' };

/** A vendor may never say how a payment ended. Guests get this long for what their bank asks of them. */
const PATIENCE_MS = 4 * 60_000;

/** Pays for an order, by the way that fits. Each call ends in exactly one of the four callbacks. */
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
    // The guest has been told how it ended: without the secret it stays true.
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
    // The vendor may have the money and not have said so: the order API is asked before anybody pays again.
    const isOpen = intent !== undefined && !answer.code;
    if (isOpen) {
      trackStripeUsage({ event: 'result_failed_with_payment_state', error });
      inputs.onIntentConfirmed(intent.paymentIntentId);
    } else {
      inputs.onPaymentFailure(answer.message || undefined);
    }
  }
}

/** Counts the attempts to pay. Each gets a fresh form, which takes the number into its key. */
export function usePurchaseAttempt() {
  const [purchaseAttempt, setPurchaseAttempt] = useState(0);
  return { purchaseAttempt, incrementPurchaseAttempt: () => setPurchaseAttempt((attempt) => attempt + 1) };
}

/** Held while an order is being paid or submitted. It has to outlive the form, which is made anew for each attempt. */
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

/** Gives what pays, by the caller's latest inputs. It stays the same function, and ignores a second press. */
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
