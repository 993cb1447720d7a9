import type { Client } from '@urql/core';

import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { askAnew, LONGEST_DOUBT_MS } from '@/order-api/requests';

import { GiftCardPurchaseHistoryDocument, type GiftCardPurchaseHistoryQuery } from './GiftCardHistory.generated';
import type { GiftCardPurchaseInput } from './giftCardRules';

/** A gift card that was ordered with a saved card, and whose outcome isn't known yet. */
export interface SentGiftCard extends Pick<GiftCardPurchaseInput, 'balance' | 'recipientName' | 'recipientEmail'> {
  customerId: string;
  /** The time of the request by the phone's own clock, in epoch ms. */
  sentAt: number;
  /** The ids of the customer's earlier gift card orders. */
  orderIdsBefore: readonly string[];
}

/** This note outlives the app and the session. With it, the app finds a purchase whose answer got lost. */
const SENT_KEY = 'gift-cards-before';

export const storeSentGiftCard = (sent: SentGiftCard): void => setStoredText(SENT_KEY, JSON.stringify(sent));

export const forgetSentGiftCard = (): void => removeStoredText(SENT_KEY);

/** Gives the note only to the customer who sent the card. */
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

/** Rejects when there is no answer, because with an empty list every order would look new. */
async function askForOrders(client: Client) {
  const { data, error } = await askAnew<GiftCardPurchaseHistoryQuery>(client, GiftCardPurchaseHistoryDocument);
  const orders = data?.giftCardPurchaseHistory?.giftCardOrders;
  if (!orders) throw error ?? new Error('The order API gave no answer.');
  return orders;
}

export const askForOrderIds = async (client: Client) => (await askForOrders(client)).map(({ id }) => id);

/** Finds the order of the sent card. Another new order may be for a card that was bought on another phone. */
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
