import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { type Client, type OperationResult, useClient } from 'urql';

import { type CartChangeEnd, getCartQueue } from '@/domain/cart/cartQueue';
import { useContentfulContentTypeEntry } from '@/domain/content/contentEntries';
import {
  APPLY_REWARD_ERROR_MESSAGES_CONTENT_TYPE,
  useApplyRewardErrorMessage,
} from '@/domain/loyalty/applyRewardErrors';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askAnew, checkIfLost, LONGEST_READ_MS } from '@/order-api/requests';
import { TierName, ValidateRewardFailureCode } from '@/order-api/schemaTypes.generated';

import { askApi } from './askApi';
import type { BagCartDataFragment } from './BagCart.generated';
import {
  ApplyBagRewardDocument,
  type ApplyBagRewardMutation,
  BagAvailablePointsDocument,
  type BagAvailablePointsQuery,
  BagLoyaltyRewardsDeferredDocument,
  type BagLoyaltyRewardsDeferredQuery,
  BagLoyaltyRewardsDocument,
  type BagLoyaltyRewardsQuery,
  RemoveBagRewardDocument,
  type RemoveBagRewardMutation,
} from './BagRewards.generated';
import { readChangedCart } from './bagCart';
import { type BagRewardEntry, listRewards } from './bagRewardEntries';
import type { SideData } from './ordering/OrderingMachineContext';
import type { RewardOutcome } from './ordering/orderingSetup';
import type { PreparedCart } from './preparedCart';

/** Gives undefined when the rewards aren't known: a list that has failed must not look like an empty one. */
function readRewards({ data, error }: Pick<OperationResult<BagLoyaltyRewardsQuery>, 'data' | 'error'>) {
  if (checkIfUnanswered(error) || data?.cart === undefined) return undefined;
  const { availableRewards, eligiblePointRewards } = data.cart ?? {};
  return error && !(availableRewards && eligiblePointRewards) ? undefined : listRewards(data.cart);
}

export async function fetchRewards(client: Client, limitMs = LONGEST_READ_MS): Promise<{ rewards: BagRewardEntry[] }> {
  const answer = await askAnew<BagLoyaltyRewardsQuery>(client, BagLoyaltyRewardsDocument, { limitMs });
  const rewards = readRewards(answer);
  if (!rewards) throw answer.error ?? new Error('The order API gave no answer.');
  return { rewards };
}

interface DeferredRewards {
  /** Each new number asks for the rewards once. With 0, nothing is asked. */
  request: number;
  onSuccess: (rewards: BagRewardEntry[]) => void;
  onFailure: () => void;
}

/**
 * Reads the rewards. Each request is answered once, also with a list that was known before, because the bag waits for
 * it. Afterwards `onSuccess` is called whenever the list changes. When a later read fails, the known list stays.
 */
export function useBagLoyaltyRewardsDeferred({ request, onSuccess, onFailure }: DeferredRewards): void {
  const client = useClient();
  const succeed = useEffectEvent(onSuccess);
  const fail = useEffectEvent(onFailure);

  useEffect(() => {
    if (!request) return;
    let isKnown = false;
    const { unsubscribe } = client
      .query<BagLoyaltyRewardsDeferredQuery>(BagLoyaltyRewardsDeferredDocument, {}, { requestPolicy: 'network-only' })
      .subscribe((answer) => {
        if (answer.stale) return;
        const rewards = readRewards(answer);
        if (rewards) succeed(rewards);
        else if (!isKnown) fail();
        isKnown ||= rewards !== undefined;
      });
    return unsubscribe;
  }, [client, request]);
}

/**
 * Gives the cart with its new rewards. A refusal may mean that another phone has begun a new order: then its cart comes,
 * for the bag to take it over.
 */
function readRewardedCart(
  client: Client,
  { outcome, happened, cart }: CartChangeEnd<unknown>,
  orderId: string,
  answer?: BagCartDataFragment | false,
): Promise<PreparedCart | undefined> {
  const isOtherOrder = outcome === 'refused' && cart !== null && cart.id !== orderId;
  return readChangedCart(client, { happened: happened || isOtherOrder }, answer);
}

const outcomeUnknown = {
  id: 'bag.rewardOutcomeUnknown',
  defaultMessage: 'We have not heard back about this reward. Please look at your bag before you try again.',
};

/** Gives the functions that apply a reward to the bag, and that remove it. */
export function useRewards() {
  const client = useClient();
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const { data } = useContentfulContentTypeEntry<Record<string, string>>({
    contentType: APPLY_REWARD_ERROR_MESSAGES_CONTENT_TYPE,
  });
  const getErrorMessage = useApplyRewardErrorMessage({ messages: data?.fields });

  return {
    async applyReward(input: { orderId: string; rewardId: string }): Promise<RewardOutcome> {
      const end = await getCartQueue(client).run<ApplyBagRewardMutation>({
        document: ApplyBagRewardDocument,
        variables: { input },
        checkIfHappened: (cart) => cart?.ledger.discounts.some(({ id }) => id === input.rewardId) ?? false,
        doubtsRefusal: true,
      });
      const result = end.data?.applyReward;
      const answer = result?.__typename === 'ApplyRewardSuccess' && result.order;
      const cart = await readRewardedCart(client, end, input.orderId, answer);
      if (cart) return { cart };

      const error = checkIfLost(end.error) ? formatMessage(outcomeUnknown) : getErrorMessage(result, end.error);
      track('bag.apply-reward.failed', { userError: error });
      const reasons = result?.__typename === 'RewardNotApplied' ? result.failureReasons : undefined;
      return { error, isRewardMissingSku: reasons?.includes(ValidateRewardFailureCode.MissingSku) ?? false };
    },

    async removeReward({ orderId }: { orderId: string }): Promise<RewardOutcome> {
      const end = await getCartQueue(client).run<RemoveBagRewardMutation>({
        document: RemoveBagRewardDocument,
        variables: { input: { orderId } },
        checkIfHappened: (cart, before) => cart?.ledger.discounts[0]?.id !== before?.ledger.discounts[0]?.id,
        doubtsRefusal: true,
      });
      const result = end.data?.removeReward;
      const answer = result?.__typename === 'RemoveRewardSuccess' && result.order;
      const cart = await readRewardedCart(client, end, orderId, answer);
      const failure = { id: 'db14ID', defaultMessage: 'Something went wrong removing your rewards.' };
      return cart ? { cart } : { error: formatMessage(checkIfLost(end.error) ? outcomeUnknown : failure) };
    },
  };
}

/** Reads the customer's points. It fails when one field has failed, because missing points count as 0. */
export async function fetchLoyaltyData(client: Client): Promise<SideData> {
  const { loyaltyProfile } = await askApi<BagAvailablePointsQuery>(client, BagAvailablePointsDocument);
  return {
    availablePoints: loyaltyProfile?.points?.available ?? 0,
    customer: { isOptedOutFromLoyalty: loyaltyProfile?.tier?.nameV2 === TierName.RewardsOptedOut },
  };
}

interface LoyaltyHeader {
  isLoggedIn: boolean;
  isNewCustomer: boolean;
  loyaltyTitleLoggedOut: string;
  loyaltyTitleNewUser: string;
  /** The text may contain "{points}". */
  loyaltyTitleRecurringUser: string;
  availablePoints: number;
}

export function useBagLoyalty(header: LoyaltyHeader): { title: string } {
  const { formatNumber } = useIntl();
  if (!header.isLoggedIn) return { title: header.loyaltyTitleLoggedOut };
  if (header.isNewCustomer) return { title: header.loyaltyTitleNewUser };
  const points = formatNumber(header.availablePoints);
  return { title: header.loyaltyTitleRecurringUser.replaceAll('{points}', points) };
}
