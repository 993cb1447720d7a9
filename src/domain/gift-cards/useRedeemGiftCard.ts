import { createRequest } from '@urql/core';
import { useClient } from 'urql';

import { useTelemetry } from '@/domain/telemetry/telemetry';
import { getFetchOptions } from '@/order-api/getFetchOptions';
import { askAnew, askInTime, readCache } from '@/order-api/requests';

import type { AwsWafTokenRef } from './awsWafToken';
import {
  GiftCardInfoDocument,
  type GiftCardInfoQuery,
  RedeemGiftCardDocument,
  type RedeemGiftCardMutation,
  type RedeemGiftCardMutationVariables,
} from './GiftCardRedemption.generated';
import { useHandleGiftCardResponse } from './useHandleGiftCardResponse';

/** Cards are checked elsewhere, which takes its time. */
const PATIENCE_MS = 15_000;

const getBalance = (data?: GiftCardInfoQuery) =>
  data?.giftCardBalance?.__typename === 'GiftCardBalance' ? data.giftCardBalance : undefined;

interface Outcome {
  isRedeemed: boolean;
  /** The order API has decided about this card. */
  isAnswered: boolean;
}

/** Gives what moves the value of a card to the customer's account, and tells them how it went. */
export function useRedeemGiftCard(generateAwsWafTokenRef: AwsWafTokenRef) {
  const client = useClient();
  const { track } = useTelemetry();
  const handleGiftCardResponse = useHandleGiftCardResponse();

  const askForBalance = async () => getBalance((await askAnew<GiftCardInfoQuery>(client, GiftCardInfoDocument)).data);

  async function redeemGiftCard(variables: RedeemGiftCardMutationVariables): Promise<Outcome> {
    track('gift-card.redemption.submit', { source: 'account' });
    const token = await generateAwsWafTokenRef.current();
    // Whoever comes by a link has not seen their balance yet.
    const before =
      getBalance(await readCache<GiftCardInfoQuery>(client, GiftCardInfoDocument)) ?? (await askForBalance());
    const request = createRequest<RedeemGiftCardMutation, object>(RedeemGiftCardDocument, variables);
    const extraHeaders = token ? { 'x-aws-waf-token': token } : undefined;
    const operation = client.createRequestOperation('mutation', request, {
      requestPolicy: 'network-only',
      fetchOptions: getFetchOptions({ extraHeaders }),
    });
    const { data, error } = await askInTime(client, operation, PATIENCE_MS);
    let response = data?.redeemGiftCard;
    if (!response && before) {
      // The card may be redeemed although the answer got lost: then the balance has grown.
      const now = await askForBalance();
      if (now && now.giftCardBalance > before.giftCardBalance) response = now;
    }
    const isRedeemed = await handleGiftCardResponse({ response, error, source: 'account' });
    return { isRedeemed, isAnswered: Boolean(response) };
  }

  return { redeemGiftCard };
}
