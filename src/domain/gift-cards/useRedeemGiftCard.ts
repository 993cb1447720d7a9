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

  const askForBalance = async (limitMs?: number) => {
    const { data, error } = await askAnew<GiftCardInfoQuery>(client, GiftCardInfoDocument, { limitMs });
    return error ? undefined : getBalance(data);
  };

  async function redeemGiftCard(variables: RedeemGiftCardMutationVariables): Promise<Outcome> {
    track('gift-card.redemption.submit', { source: 'account' });
    removeRefusal();
    const token = await generateAwsWafTokenRef.current();
    const extraHeaders = token ? { 'x-aws-waf-token': token } : undefined;
    const { data, found, error } = await sendOnce<RedeemGiftCardMutation, Balance>(
      client,
      RedeemGiftCardDocument,
      variables,
      {
        limitMs: PATIENCE_MS,
        context: { fetchOptions: getFetchOptions({ extraHeaders }) },
        doubt: {
          ask: askForBalance,
          hasChanged: (now, before) => now.giftCardBalance > before.giftCardBalance,
          movesMoney: true,
        },
      },
    );
    const response = data?.redeemGiftCard ?? found;
    const isRedeemed = await handleGiftCardResponse({ response, error, source: 'account' });
    return { isRedeemed, isAnswered: Boolean(response) };
  }

  return { redeemGiftCard };
}
