import type { Client } from '@urql/core';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { askAnew, LONGEST_DOUBT_MS } from '@/order-api/requests';

import { GiftCardPurchaseHistoryDocument, type GiftCardPurchaseHistoryQuery } from './GiftCardHistory.generated';
import type { GiftCardPurchaseInput } from './giftCardRules';

/** A gift card that a saved card was to pay for, until it is known what became of it. */
export interface SentGiftCard extends Pick<GiftCardPurchaseInput, 'balance' | 'recipientName' | 'recipientEmail'> {
  customerId: string;
  /** By the phone's own clock, in epoch ms. */
  sentAt: number;
  /** Those that the customer had bought before. */
  orderIdsBefore: readonly string[];
}

/** It outlives the app and the session: only so a purchase is found again that went through without a word. */
const SENT_KEY = 'gift-cards-before';

export const storeSentGiftCard = (sent: SentGiftCard): void => setStoredText(SENT_KEY, JSON.stringify(sent));

export const forgetSentGiftCard = (): void => removeStoredText(SENT_KEY);

/** It counts for nobody but the customer who has sent it. */
export function getSentGiftCard(customerId: string): SentGiftCard | undefined {
  try {
    const sent: SentGiftCard | null = JSON.parse(getStoredText(SENT_KEY) ?? 'null');
    return sent?.customerId === customerId ? sent : undefined;
  } catch {
    // Earlier versions of the app stored the ids alone.
    return undefined;
  }
}

export const checkIfGiftCardMayCome = ({ sentAt }: SentGiftCard): boolean =>
  Math.abs(Date.now() - sentAt) < LONGEST_DOUBT_MS;

/** Rejects without an answer: an empty list would make every order a new one. */
async function askForOrders(client: Client) {
  const { data, error } = await askAnew<GiftCardPurchaseHistoryQuery>(client, GiftCardPurchaseHistoryDocument);
  const orders = data?.giftCardPurchaseHistory?.giftCardOrders;
  if (!orders) throw error ?? new Error('The order API gave no answer.');
  return orders;
}

export const askForOrderIds = async (client: Client) => (await askForOrders(client)).map(({ id }) => id);

/** The order that the sent card has become. Another new one may have been bought on another phone. */
export async function findSentGiftCard(client: Client, sent: SentGiftCard): Promise<string | undefined> {
  const orders = await askForOrders(client);
  const order = orders.find(
    ({ id, userGiftCards }) =>
      !sent.orderIdsBefore.includes(id) &&
      userGiftCards.some(
        ({ balance, recipientName, recipientEmail }) =>
          balance === sent.balance &&
          recipientName === sent.recipientName &&
          (recipientEmail || '') === (sent.recipientEmail || ''),
      ),
  );
  return order?.id;
}
