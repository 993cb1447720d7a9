import type { Client } from '@urql/core';

import type { SentGiftCard } from '@/domain/payments/pendingPayment';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew } from '@/order-api/requests';

import { GiftCardPurchaseHistoryDocument, type GiftCardPurchaseHistoryQuery } from './GiftCardHistory.generated';

/** Rejects when there is no answer, because next to an old or empty list, other orders would look new. */
async function askForOrders(client: Client) {
  const { data, error } = await askAnew<GiftCardPurchaseHistoryQuery>(client, GiftCardPurchaseHistoryDocument);
  if (checkIfUnanswered(error) || !data) throw error ?? new Error('The order API gave no answer.');
  return data.giftCardPurchaseHistory?.giftCardOrders ?? [];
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
