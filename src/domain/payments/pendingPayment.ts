import { getStoredRecord, getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import type { GiftCardPurchaseInput } from '@/domain/gift-cards/giftCardRules';
import { LONGEST_DOUBT_MS } from '@/order-api/requests';
import { OrderPaymentStatus } from '@/order-api/schemaTypes.generated';

import type { PollingConfiguration } from './paymentStatePolling';

/** The kinds of orders that a guest can pay for. */
export const OrderTypeValues = {
  TureenOrder: 'tureen:order',
  GiftCardOrder: 'giftcard:order',
} as const;

export type OrderTypeValue = (typeof OrderTypeValues)[keyof typeof OrderTypeValues];

/** The order whose payment is under way, kept for an app that is closed before the payment has ended. */
export interface PendingPayment {
  /** Empty when no payment is under way. */
  orderId: string;
  orderType: OrderTypeValue;
  /** The id of the gift card's design. The design's checkout shows the outcome. */
  giftCardAssetId?: string;
  /** The time at which the payment started by the phone's own clock, in epoch ms. */
  storedAt?: number;
  /** The order was sent with a saved card. It has no payment of its own, so only the order itself tells the outcome. */
  isSubmitted?: true;
  /** Who has sent it. Another customer may use the app next, and has nothing to wait for. */
  customerId?: string;
}

/** Each kind of order has its own note. Earlier versions of the app kept both kinds under the first key. */
const pendingPaymentKeys = {
  [OrderTypeValues.TureenOrder]: 'order-payment-state',
  [OrderTypeValues.GiftCardOrder]: 'gift-card-payment-state',
} as const;
const LAST_FAILURE_KEY = 'last-order-failure';

const nothingPending: PendingPayment = { orderId: '', orderType: OrderTypeValues.TureenOrder };

const orderTypes: readonly unknown[] = Object.values(OrderTypeValues);

function checkIfPendingPayment(value: unknown): value is PendingPayment {
  if (typeof value !== 'object' || value === null || !('orderId' in value) || !('orderType' in value)) return false;
  return typeof value.orderId === 'string' && orderTypes.includes(value.orderType);
}

/** Earlier versions of the app stored the bare order id. */
export function parsePendingPayment(text: string | null): PendingPayment {
  if (!text) return nothingPending;
  if (/^\s*[+-]?\d/.test(text)) return { ...nothingPending, orderId: text };
  try {
    const value: unknown = JSON.parse(text);
    return checkIfPendingPayment(value) ? value : nothingPending;
  } catch {
    return nothingPending;
  }
}

function storePendingPayment(pending: PendingPayment): void {
  setStoredText(pendingPaymentKeys[pending.orderType], JSON.stringify({ storedAt: Date.now(), ...pending }));
}

export function storePendingPaymentInfo(orderId: string, orderType: OrderTypeValue, giftCardAssetId?: string): void {
  storePendingPayment({ orderId, orderType, giftCardAssetId });
}

/** With 0 as its time, nobody waits for the order, but the app still asks for it. */
export function storeSubmittedOrder(orderId: string, customerId: string | undefined, storedAt = Date.now()): void {
  storePendingPayment({ orderId, orderType: OrderTypeValues.TureenOrder, isSubmitted: true, customerId, storedAt });
}

/**
 * Whether an order that was sent with a saved card may still come. Another window may have sent it, or this one before
 * a reload. Undefined for all other orders.
 */
export function checkIfOrderMayCome(orderId: string, customerId: string | undefined): boolean | undefined {
  const pending = getLocalStorageOrderId();
  if (pending.orderId !== orderId || !pending.isSubmitted || pending.customerId !== customerId) return undefined;
  return Math.abs(Date.now() - (pending.storedAt ?? 0)) < LONGEST_DOUBT_MS;
}

/** Gives the keys under which the note for this kind of order may be. */
const getKeys = (orderType: OrderTypeValue) => [
  pendingPaymentKeys[orderType],
  pendingPaymentKeys[OrderTypeValues.TureenOrder],
];

export function getLocalStorageOrderId(orderType: OrderTypeValue = OrderTypeValues.TureenOrder): PendingPayment {
  const notes = getKeys(orderType).map((key) => parsePendingPayment(getStoredText(key)));
  return notes.find((note) => note.orderId && note.orderType === orderType) ?? { orderId: '', orderType };
}

/** Whether a payment of its own was started for this order, and may still charge the guest. */
export function checkIfPaymentIsNoted(orderId: string, orderType: OrderTypeValue): boolean {
  const pending = getLocalStorageOrderId(orderType);
  return pending.orderId === orderId && !pending.isSubmitted;
}

/**
 * Gives the time of the payment's last change, in epoch ms; undefined when it isn't known. The order API's clock may be
 * far behind the phone's, and its times would look too old. So the time that the phone has stored counts as well.
 */
export function getLastChange(orderId: string, orderType: OrderTypeValue, updatedAt: number): number | undefined {
  const pending = getLocalStorageOrderId(orderType);
  const storedAt = pending.orderId === orderId ? pending.storedAt : undefined;
  return Math.max(updatedAt, storedAt ?? 0) || undefined;
}

/** Deletes the note if it is about this order. Another window may have begun to pay for the next one. */
export function clearLocalStorageOrderId(
  orderId: string | undefined,
  orderType: OrderTypeValue = OrderTypeValues.TureenOrder,
): void {
  for (const key of getKeys(orderType)) {
    const note = parsePendingPayment(getStoredText(key));
    if (note.orderId === orderId && note.orderType === orderType) removeStoredText(key);
  }
}

/** A gift card that was ordered with a saved card, and whose outcome isn't known yet. */
export interface SentGiftCard extends Pick<GiftCardPurchaseInput, 'balance' | 'recipientName' | 'recipientEmail'> {
  customerId: string;
  /** The id of the card's design. Notes of earlier versions lack it. */
  assetId?: string;
  /** The time of the request by the phone's own clock, in epoch ms. */
  sentAt: number;
  /** The ids of the customer's earlier gift card orders. */
  orderIdsBefore: readonly string[];
  /** Whether the customer has read that the outcome isn't known. */
  isTold?: true;
}

/** This note outlives the app and the session. With it, the app finds a purchase whose answer got lost. */
const SENT_GIFT_CARD_KEY = 'gift-cards-before';

export const storeSentGiftCard = (sent: SentGiftCard): void => setStoredText(SENT_GIFT_CARD_KEY, JSON.stringify(sent));

export const forgetSentGiftCard = (): void => removeStoredText(SENT_GIFT_CARD_KEY);

/** Gives the note only to the customer who sent the card. */
export function getSentGiftCard(customerId: string): SentGiftCard | undefined {
  const sent = getStoredRecord<SentGiftCard>(SENT_GIFT_CARD_KEY);
  // Earlier versions of the app stored the ids alone.
  return sent?.customerId === customerId ? sent : undefined;
}

export const checkIfGiftCardMayCome = ({ sentAt }: SentGiftCard): boolean =>
  Math.abs(Date.now() - sentAt) < LONGEST_DOUBT_MS;

/** Remembers a failure that the guest has seen, so that it isn't shown twice. */
export function setFailureAlreadyShown(paymentIntentId = ''): void {
  setStoredText(LAST_FAILURE_KEY, paymentIntentId);
}

export function checkIfFailureWasAlreadyShown(paymentIntentId = ''): boolean {
  return getStoredText(LAST_FAILURE_KEY) === paymentIntentId;
}

/** How long payments are followed, in ms; a flag may hold the numbers as text. */
export function getOrderPaymentStateConfig(flag: Readonly<Record<string, unknown>> = {}): PollingConfiguration {
  const read = (name: string, usual: number) => Number(flag[name]) || usual;
  return {
    paymentStatePollingInterval: read('pollingInterval', 3_000),
    paymentStateExpirationTolerance: read('expirationTolerance', 120_000),
    paymentStateDelayedTolerance: read('delayedTolerance', 12_000),
  };
}

/** Whether a payment may still charge the guest. Without the time of its last change, it never counts as too old. */
export function isOrderPaymentStatePending(status: string | undefined, updatedAt: number, tolerance: number): boolean {
  const isOpen = status === OrderPaymentStatus.Created || status === OrderPaymentStatus.Approved;
  return isOpen && !(updatedAt < Date.now() - tolerance);
}
