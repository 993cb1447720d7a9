import type { Client, DocumentInput } from '@urql/core';

import { checkIfNone } from '@/order-api/errors/errorChecks';
import { askNetworkInTime, type ChangeEnd, sendOnce } from '@/order-api/requests';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';

import type { PaymentStateFieldsFragment } from './PaymentState.generated';
import type { PaymentState } from './paymentStatePolling';
import { checkIfPaymentIsNoted, getLastChange, type OrderTypeValue } from './pendingPayment';

/** On a working connection, every answer comes within this time. */
const PATIENCE_MS = 10_000;

interface PaymentStateAnswer {
  orderPaymentState?: PaymentStateFieldsFragment | null;
}

interface PaidOrder {
  orderId: string;
  orderType: OrderTypeValue;
  limitMs?: number;
}

/** Reads the state of an order's payment; undefined when it has none. Rejects when there is no answer. */
export async function askForPaymentState(
  client: Client,
  document: DocumentInput<PaymentStateAnswer>,
  { orderId, orderType, limitMs = PATIENCE_MS }: PaidOrder,
): Promise<PaymentState | undefined> {
  const question = { variables: { orderId, orderType }, limitMs };
  const { data, error } = await askNetworkInTime<PaymentStateAnswer>(client, document, question);
  // The state's own error may tell that there is no payment, unless this device knows of one.
  if (checkIfNone(error, 'orderPaymentState') && !checkIfPaymentIsNoted(orderId, orderType)) return undefined;
  if (error || !data) throw error ?? new Error('The order API gave no answer.');
  const state = data.orderPaymentState;
  if (!state) return undefined;
  return {
    orderId,
    paymentIntentId: state.paymentIntentId ?? undefined,
    paymentStateExpiration: getLastChange(orderId, orderType, Number(state.updatedAt)),
    paymentStateStatus: state.status,
    paymentStateError: state.error || undefined,
  };
}

interface CancelAnswer {
  cancelOrderPaymentIntent?: { success: boolean } | null;
}

/** Cancels a payment. Rejects when it isn't known whether that has worked. */
export async function cancelPayment(
  client: Client,
  document: DocumentInput<CancelAnswer>,
  input: { paymentIntentId: string },
): Promise<{ success: boolean }> {
  const { data, error } = await sendOnce<CancelAnswer>(client, document, { input });
  if (error) throw error;
  return { success: data?.cancelOrderPaymentIntent?.success ?? false };
}

/**
 * What has become of an order that was sent with a saved card. "missing": the server has failed, and there is no such
 * order. "stopped": a firewall has refused it, but the browser may have sent it twice. "unknown": it may still come.
 */
type SentOrder<Order> =
  { fate: 'placed'; order: Order } | { fate: 'missing' | 'stopped' | 'unknown'; order?: undefined };

/** Finds out what has become of an order whose request has brought neither the order nor a reason against it. */
export async function findSentOrder<Order>(
  { outcome, found, error }: ChangeEnd<unknown, Order>,
  /** Gives null when there is no such order, and undefined when that stays open. */
  ask: () => Promise<Order | null | undefined>,
): Promise<SentOrder<Order>> {
  const order = found ?? (await ask().catch(() => undefined));
  if (order) return { fate: 'placed', order };
  if (error?.networkError) return { fate: outcome === 'refused' ? 'stopped' : 'unknown' };
  return { fate: error && order === null ? 'missing' : 'unknown' };
}

interface Questions {
  ask: () => Promise<PaymentState | undefined>;
  cancel: (payment: { paymentIntentId: string }) => Promise<{ success: boolean }>;
}

/**
 * Cancels an earlier payment for the same order before the guest pays. If it can't be canceled, this gives that
 * payment, and the app must follow it. Rejects when the state isn't known; then the guest must not pay.
 */
export async function settleEarlierPayment({ ask, cancel }: Questions): Promise<PaymentState | undefined> {
  const earlier = await ask();
  switch (earlier?.paymentStateStatus) {
    case OrderPaymentStatus.Approved:
    case OrderPaymentStatus.Fulfilled:
      return earlier;
    case OrderPaymentStatus.Created: {
      const { success } = await cancel({ paymentIntentId: earlier.paymentIntentId ?? '' });
      return success ? undefined : earlier;
    }
    default:
      return undefined;
  }
}
