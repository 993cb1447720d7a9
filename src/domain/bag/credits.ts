import { createRequest } from '@urql/core';
import { useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { useHandleGiftCardResponse } from '@/domain/gift-cards/useHandleGiftCardResponse';
import { getFetchOptions } from '@/order-api/getFetchOptions';
import { askInTime, readCache } from '@/order-api/requests';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { askApi } from './askApi';
import {
  ApplyPromoCodeDocument,
  type ApplyPromoCodeMutation,
  BagCreditsDocument,
  type BagCreditsQuery,
  BagGiftCardBalanceDocument,
  type BagGiftCardBalanceQuery,
  RedeemGiftCardInBagDocument,
  type RedeemGiftCardInBagMutation,
} from './BagCredits.generated';
import { BagLoyaltyRewardsDocument, type BagLoyaltyRewardsQuery } from './BagRewards.generated';
import { listRewards } from './bagRewardEntries';
import type { GiftCardRequest, PromoCodeOutcome } from './ordering/orderingSetup';
import { fetchRewards } from './rewards';

/** Codes and cards are checked elsewhere, which takes its time. */
const PATIENCE_MS = 15_000;

/**
 * Cents that the customer can spend. It is asked for twice, then it stays unknown: an unread credit is not an empty one,
 * and nobody should pay in full by mistake.
 */
export async function fetchCredits(client: Client): Promise<number | undefined> {
  const read = () => askApi<BagCreditsQuery>(client, BagCreditsDocument);
  const answer = await read()
    .catch(read)
    .catch(() => undefined);
  return answer && (answer.currentCustomer?.availableCredit ?? 0);
}

const codeRefusals = {
  PromoCodeAlreadyApplied: {
    id: 'VPq1Jr',
    defaultMessage: 'The promo code you entered has already been redeemed.',
  },
  InvalidPromoCode: { id: 'vHF10+', defaultMessage: 'Your promo code could not be added, it is invalid.' },
} as const;

const unclearRefusal = {
  id: '0Ldrve',
  defaultMessage: 'Your promo code could not be added, check if it is correct.',
} as const;

type CodeGains = Pick<PromoCodeOutcome, 'rewards' | 'availableCredit'>;

async function readKnownGains(client: Client): Promise<CodeGains> {
  const [known, credits] = await Promise.all([
    readCache<BagLoyaltyRewardsQuery>(client, BagLoyaltyRewardsDocument),
    readCache<BagCreditsQuery>(client, BagCreditsDocument),
  ]);
  return { rewards: known && listRewards(known.cart), availableCredit: credits?.currentCustomer?.availableCredit };
}

async function fetchGains(client: Client): Promise<CodeGains> {
  const [answer, availableCredit] = await Promise.all([
    fetchRewards(client).catch(() => undefined),
    fetchCredits(client),
  ]);
  return { rewards: answer?.rewards, availableCredit };
}

function checkIfGained(before: CodeGains, now: CodeGains): boolean {
  const knownIds = before.rewards?.map(({ id }) => id);
  const hasNewReward = knownIds && now.rewards?.some(({ id }) => !knownIds.includes(id));
  return hasNewReward || (now.availableCredit ?? 0) > (before.availableCredit ?? Number.POSITIVE_INFINITY);
}

/** Gives what redeems a code in the bag: for a reward, or for money when it was a gift card. */
export function usePromoCode() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();

  async function applyPromoCode(input: { code: string }): Promise<PromoCodeOutcome> {
    const before = await readKnownGains(client);
    const request = createRequest<ApplyPromoCodeMutation>(ApplyPromoCodeDocument, { input });
    const { data } = await askInTime(client, client.createRequestOperation('mutation', request), PATIENCE_MS);
    const result = data?.submitPromoOrGiftCardCode?.__typename;

    const isRedeemed = result === 'SubmitPromoCodeSuccessV2' || result === 'SubmitGiftCardCodeSuccess';
    // Only the answer may have got lost: then there is more to spend than before.
    const now = isRedeemed || !result ? await fetchGains(client) : undefined;
    if (now && (isRedeemed || checkIfGained(before, now))) {
      const text = {
        id: 'i32F8s',
        defaultMessage: 'Promo code was successfully redeemed. A new reward has been added to your account.',
      };
      push({ palette: 'success', text: formatMessage(text) });
      return { success: true, ...now };
    }
    const isKnownRefusal = result === 'PromoCodeAlreadyApplied' || result === 'InvalidPromoCode';
    return { success: false, error: formatMessage(isKnownRefusal ? codeRefusals[result] : unclearRefusal) };
  }

  return { applyPromoCode };
}

const getBalance = (data?: BagGiftCardBalanceQuery) =>
  data?.giftCardBalance?.__typename === 'GiftCardBalance' ? data.giftCardBalance : undefined;

/** Gives what reads the money from gift cards, and what adds the value of another card. */
export function useGiftCards() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const handleGiftCardResponse = useHandleGiftCardResponse();

  const readBalance = async () =>
    getBalance(await askApi<BagGiftCardBalanceQuery>(client, BagGiftCardBalanceDocument).catch(() => undefined));

  return {
    /** Nothing when it could not be read, which the guest is told. */
    async fetchGiftCardBalance(): Promise<number | undefined> {
      const balance = await readBalance();
      const text = { id: 'KOrhpV', defaultMessage: 'Something went wrong fetching your gift cards.' };
      if (!balance) push({ palette: 'caution', text: formatMessage(text) });
      return balance?.giftCardBalance;
    },

    async applyGiftCard({ code, regCode, getAwsWafToken }: GiftCardRequest) {
      const awsWafToken = await getAwsWafToken?.();
      const before = getBalance(await readCache<BagGiftCardBalanceQuery>(client, BagGiftCardBalanceDocument));
      const request = createRequest<RedeemGiftCardInBagMutation>(RedeemGiftCardInBagDocument, { code, regCode });
      const extraHeaders = awsWafToken ? { 'x-aws-waf-token': awsWafToken } : undefined;
      const operation = client.createRequestOperation('mutation', request, {
        fetchOptions: getFetchOptions({ extraHeaders }),
      });
      const { data, error } = await askInTime(client, operation, PATIENCE_MS);

      // The card may be redeemed although the answer got lost: then the balance has grown.
      const now = data?.redeemGiftCard ? undefined : await readBalance();
      const hasGrown = before && now && now.giftCardBalance > before.giftCardBalance;
      const response = hasGrown ? now : data?.redeemGiftCard;
      await handleGiftCardResponse({ response, error: hasGrown ? undefined : error, source: 'bag' });
      if (response?.__typename !== 'GiftCardBalance') return undefined;
      return { giftCardBalance: response.giftCardBalance, availableCredit: await fetchCredits(client) };
    },
  };
}
