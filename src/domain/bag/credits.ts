import { type MessageDescriptor, useIntl } from 'react-intl';
import { type Client, useClient } from 'urql';

import { useCheckIfStillHere } from '@/device/useCheckIfStillHere';
import { useHandleGiftCardResponse } from '@/domain/gift-cards/useHandleGiftCardResponse';
import { sendGiftCard } from '@/domain/gift-cards/useRedeemGiftCard';
import { LONGEST_READ_MS, sendOnce } from '@/order-api/requests';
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
} from './BagCredits.generated';
import type { BagRewardEntry } from './bagRewardEntries';
import type { GiftCardRequest, PromoCodeOutcome, PromoCodeRequest } from './ordering/orderingSetup';
import { fetchRewards } from './rewards';

/** The order API has other services check codes and cards, which takes time. */
const PATIENCE_MS = 15_000;

async function readCredit(client: Client, limitMs: number): Promise<number> {
  const { currentCustomer } = await askApi<BagCreditsQuery>(client, BagCreditsDocument, { limitMs });
  return currentCustomer?.availableCredit ?? 0;
}

/**
 * Reads the customer's credit, in cents, with a second try after a quick failure. It rejects if both fail: with 0, the
 * customer would pay in full by mistake.
 */
export function fetchCredits(client: Client): Promise<number> {
  const end = Date.now() + LONGEST_READ_MS;
  const read = () => readCredit(client, end - Date.now());
  return read().catch(read);
}

const codeRefusals = {
  PromoCodeAlreadyApplied: {
    id: 'VPq1Jr',
    defaultMessage: 'The promo code you entered has already been redeemed.',
  },
  InvalidPromoCode: { id: 'vHF10+', defaultMessage: 'Your promo code could not be added, it is invalid.' },
} as const;

function getRefusal(answer?: ApplyPromoCodeMutation): keyof typeof codeRefusals | undefined {
  const result = answer?.submitPromoOrGiftCardCode?.__typename;
  return result === 'PromoCodeAlreadyApplied' || result === 'InvalidPromoCode' ? result : undefined;
}

const unclearRefusal = {
  id: '0Ldrve',
  defaultMessage: 'Your promo code could not be added, check if it is correct.',
} as const;

const NEW_CREDIT_PATIENCE_MS = 2_000;

/** Reads the credit after a code or a card was redeemed. The bag doesn't wait for it long: the checkout can ask, too. */
const fetchNewCredit = (client: Client) => readCredit(client, NEW_CREDIT_PATIENCE_MS).catch(() => undefined);

const unknownOutcome = {
  id: 'promoCodes.outcomeUnknown',
  defaultMessage: 'We have not heard back about your promo code. Please try again in a moment.',
} as const;

/** What a code can bring. The part that can't be read is missing. */
interface CodeGains {
  rewards?: readonly BagRewardEntry[];
  availableCredit?: number;
}

async function fetchGains(client: Client, limitMs: number): Promise<CodeGains | undefined> {
  const [answer, availableCredit] = await Promise.all([
    fetchRewards(client, limitMs).catch(() => undefined),
    readCredit(client, limitMs).catch(() => undefined),
  ]);
  return answer || availableCredit !== undefined ? { rewards: answer?.rewards, availableCredit } : undefined;
}

function checkIfGained(now: CodeGains, before: CodeGains, answer?: ApplyPromoCodeMutation): boolean {
  const hasMoreCredit = (now.availableCredit ?? 0) > (before.availableCredit ?? Number.POSITIVE_INFINITY);
  const knownIds = before.rewards?.map(({ id }) => id);
  const hasNewReward = knownIds !== undefined && now.rewards?.some(({ id }) => !knownIds.includes(id)) === true;
  // The order API calls a used gift card invalid, and a used promo code applied. Another gain has come from elsewhere.
  const refusal = getRefusal(answer);
  if (refusal === 'InvalidPromoCode') return hasMoreCredit;
  if (refusal === 'PromoCodeAlreadyApplied') return hasNewReward;
  return hasMoreCredit || hasNewReward;
}

/** The last code whose answer got lost. If the order API says that this code was used before, it was that request. */
const unsettledCodes = new WeakMap<Client, string>();

/** Gives a function that redeems a code in the bag. A code brings a reward or, from a gift card, money. */
export function usePromoCode() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const checkIfStillHere = useCheckIfStillHere();

  /** The bag itself shows the error. A guest who has left it meanwhile reads a notice. */
  function fail(message: MessageDescriptor): PromoCodeOutcome {
    const error = formatMessage(message);
    if (!checkIfStillHere()) push({ palette: 'caution', text: error });
    return { success: false, error };
  }

  async function applyPromoCode({ code, onAccepted }: PromoCodeRequest): Promise<PromoCodeOutcome> {
    const { outcome, data } = await sendOnce<ApplyPromoCodeMutation, CodeGains>(
      client,
      ApplyPromoCodeDocument,
      { input: { code } },
      {
        limitMs: PATIENCE_MS,
        checkAnswer: ({ submitPromoOrGiftCardCode: answer }) =>
          answer?.__typename === 'SubmitPromoCodeSuccessV2' ||
          answer?.__typename === 'SubmitGiftCardCodeSuccess' ||
          (answer?.__typename === 'PromoCodeAlreadyApplied' && unsettledCodes.get(client) === code),
        doubt: {
          ask: (limitMs) => fetchGains(client, limitMs),
          hasChanged: checkIfGained,
          // A browser may send a request twice, and the second may be stopped, or find a code that is used up.
          doubtsRefusal: true,
        },
      },
    );
    if (outcome === 'unknown') unsettledCodes.set(client, code);
    else unsettledCodes.delete(client);
    if (outcome === 'unknown') return { ...fail(unknownOutcome), isUnknown: true };
    if (outcome === 'done') {
      const text = {
        id: 'i32F8s',
        defaultMessage: 'Promo code was successfully redeemed. A new reward has been added to your account.',
      };
      push({ palette: 'success', text: formatMessage(text) });
      onAccepted?.();
      return { success: true, availableCredit: await fetchNewCredit(client) };
    }
    const refusal = getRefusal(data);
    return fail(refusal ? codeRefusals[refusal] : unclearRefusal);
  }

  return { applyPromoCode };
}

/** Gives the functions that read the balance of the customer's gift cards, and that add another card. */
export function useGiftCards() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { push } = useNoticeBannersStackContext();
  const { handleGiftCardResponse, removeRefusal } = useHandleGiftCardResponse();

  return {
    /** When the balance can't be read, this shows a notice and gives undefined. */
    async fetchGiftCardBalance(): Promise<number | undefined> {
      const answer = await askApi<BagGiftCardBalanceQuery>(client, BagGiftCardBalanceDocument).catch(() => undefined);
      const balance = answer?.giftCardBalance?.__typename === 'GiftCardBalance' ? answer.giftCardBalance : undefined;
      const text = { id: 'KOrhpV', defaultMessage: 'Something went wrong fetching your gift cards.' };
      if (!balance) push({ id: 'bag.gift-cards-failure', palette: 'caution', text: formatMessage(text) }, true);
      return balance?.giftCardBalance;
    },

    async applyGiftCard({ code, regCode, getAwsWafToken }: GiftCardRequest) {
      removeRefusal();
      const token = await getAwsWafToken?.();
      const end = await sendGiftCard(client, RedeemGiftCardInBagDocument, { code, regCode }, token);
      const response = end.data?.redeemGiftCard ?? end.found;
      await handleGiftCardResponse({ response, error: end.error, source: 'bag' });
      if (response?.__typename !== 'GiftCardBalance') return end.outcome === 'unknown' ? {} : undefined;
      return { giftCardBalance: response.giftCardBalance, availableCredit: await fetchNewCredit(client) };
    },
  };
}
