import type { Client, DocumentInput } from '@urql/core';
import { useClient } from 'urql';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getFetchOptions } from '@/order-api/getFetchOptions';
import { askAnew, sendOnce } from '@/order-api/requests';

import type { AwsWafTokenRef } from './awsWafToken';
import {
  GiftCardInfoDocument,
  type GiftCardInfoQuery,
  RedeemGiftCardDocument,
  type RedeemGiftCardMutation,
  type RedeemGiftCardMutationVariables,
} from './GiftCardRedemption.generated';
import { useHandleGiftCardResponse } from './useHandleGiftCardResponse';

/** The order API has another service check the card, which takes time. */
const PATIENCE_MS = 15_000;

const getBalance = (data?: GiftCardInfoQuery) =>
  data?.giftCardBalance?.__typename === 'GiftCardBalance' ? data.giftCardBalance : undefined;

type Balance = NonNullable<ReturnType<typeof getBalance>>;

/** Adds a card's value to the customer's account. The bag has its own document for this. */
export function sendGiftCard(
  client: Client,
  document: DocumentInput<RedeemGiftCardMutation>,
  variables: RedeemGiftCardMutationVariables,
  firewallToken?: string,
) {
  const extraHeaders = firewallToken ? { 'x-aws-waf-token': firewallToken } : undefined;
  return sendOnce<RedeemGiftCardMutation, Balance>(client, document, variables, {
    limitMs: PATIENCE_MS,
    context: { fetchOptions: getFetchOptions({ extraHeaders }) },
    checkAnswer: ({ redeemGiftCard: answer }) => answer?.__typename === 'GiftCardBalance',
    doubt: {
      ask: async (limitMs) => {
        const { data, error } = await askAnew<GiftCardInfoQuery>(client, GiftCardInfoDocument, { limitMs });
        return error ? undefined : getBalance(data);
      },
      hasChanged: (now, before) => now.giftCardBalance > before.giftCardBalance,
      movesMoney: true,
      // A browser may send a request twice, and the second may be stopped, or find a card that is used up.
      doubtsRefusal: (answer) => answer?.redeemGiftCard?.__typename !== 'InvalidGiftCardError',
    },
  });
}

interface Outcome {
  isRedeemed: boolean;
  /** Whether the order API has decided about this card. */
  isAnswered: boolean;
}

/** Gives a function that adds a gift card's value to the customer's account, and tells them the outcome. */
export function useRedeemGiftCard(generateAwsWafTokenRef: AwsWafTokenRef) {
  const client = useClient();
  const { track } = useTelemetry();
  const { handleGiftCardResponse, removeRefusal } = useHandleGiftCardResponse();

  async function redeemGiftCard(variables: RedeemGiftCardMutationVariables): Promise<Outcome> {
    track('gift-card.redemption.submit', { source: 'account' });
    removeRefusal();
    const token = await generateAwsWafTokenRef.current();
    const { data, found, error } = await sendGiftCard(client, RedeemGiftCardDocument, variables, token);
    const response = data?.redeemGiftCard ?? found;
    const isRedeemed = await handleGiftCardResponse({ response, error, source: 'account' });
    return { isRedeemed, isAnswered: Boolean(response) };
  }

  return { redeemGiftCard };
}
