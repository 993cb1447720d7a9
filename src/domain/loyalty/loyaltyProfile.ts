import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { type RequestPolicy, useClient } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { askAnew } from '@/order-api/requests';
import { TierName } from '@/order-api/schemaTypes.generated';

import { HasUnseenChallengesDocument, useHasUnseenChallengesQuery } from './HasUnseenChallenges.generated';
import {
  type LoyaltyInfoQuery,
  type PointsRewardFragment,
  useLoyaltyInfoQuery,
  useLoyaltyPointsQuery,
  useLoyaltyPointsRewardsQuery,
  useLoyaltyPremiumStatusQuery,
} from './LoyaltyProfile.generated';
import { useLoyaltyProfileIdQuery } from './LoyaltyProfileId.generated';

export type PointsReward = PointsRewardFragment;

type Profile = NonNullable<LoyaltyInfoQuery['loyaltyProfile']>;

export type EarnedReward = NonNullable<Profile['rewards']>[number];

export type Challenge = NonNullable<LoyaltyInfoQuery['challenges']>[number];

// All readers share this list, as they compare lists by identity.
const noPointsRewards: readonly PointsReward[] = [];

/** The customer's number in the loyalty programme; null for a guest, and for a customer who hasn't joined. */
export function useLoyaltyProfileId(options: { requestPolicy?: RequestPolicy } = {}) {
  return useMembership(options).loyaltyId;
}

/** Like `useLoyaltyProfileId`, but also tells whether the number is known yet, and can ask for it again. */
function useMembership({ requestPolicy = 'cache-first' }: { requestPolicy?: RequestPolicy } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, error, fetching, stale }, ask] = useLoyaltyProfileIdQuery({ requestPolicy, pause: !isLoggedIn });
  const loyaltyId = (isLoggedIn && data?.loyaltyProfile?.loyaltyId) || null;
  return {
    loyaltyId,
    // A stale answer may lack the number only because another query has loaded the rest of the profile.
    isLoyaltyIdSettled: isLoggedIn && !fetching && !stale && (data ?? error) !== undefined,
    // The cache would only repeat that there is none.
    refetchLoyaltyId: () => ask({ requestPolicy: 'network-only' }),
  };
}

/** Whether there are challenges that the customer hasn't looked at yet. */
export function useHasUnseenChallenges(requestPolicy: RequestPolicy = 'cache-only'): boolean {
  const isMember = useLoyaltyProfileId() !== null;
  const [{ data }] = useHasUnseenChallengesQuery({ requestPolicy, pause: !isMember });
  return isMember && Boolean(data?.hasUnseenChallenges?.hasUnseenChallenges);
}

/**
 * Asks again once the customer sees the newest challenges, which removes the mark on the tab. An effect must ask: the
 * answer also changes the tabs, and React then begins to draw the unfinished screen anew. A query in the screen would
 * ask again each time.
 */
export function useRefreshUnseenChallenges(areNewestSeen: boolean): void {
  const client = useClient();
  useEffect(() => {
    if (areNewestSeen) void askAnew(client, HasUnseenChallengesDocument);
  }, [client, areNewestSeen]);
}

/** The data of the rewards tab. It is fetched again whenever `pause` turns false. */
export function useLoyaltyInfo({ pause }: { pause: boolean }) {
  const { formatMessage } = useIntl();
  const { loyaltyId, isLoyaltyIdSettled, refetchLoyaltyId } = useMembership();
  const isMember = loyaltyId !== null;
  const [result, refetch] = useLoyaltyInfoQuery({ requestPolicy: 'cache-and-network', pause: !isMember || pause });
  const { error, fetching, stale } = result;
  // A paused query keeps its last answer, also after a log-out.
  const data = isMember ? result.data : undefined;
  const profile = data?.loyaltyProfile;
  const isLoading = isMember ? fetching : !isLoyaltyIdSettled;
  // A profile without its points is no answer: the page would tell a member that there are none.
  const hasPoints = !error || Boolean(profile?.points);
  const pointsRewards = (hasPoints && profile?.pointsRewards) || noPointsRewards;
  const customerTier = profile?.tier?.nameV2 ?? undefined;
  return {
    isLoading,
    /** Whether the data comes from the cache, while the answer is on its way. */
    isStale: stale,
    /** When a refresh fails, the data of an earlier load stays. */
    hasFailedToLoad: isMember ? error !== undefined && pointsRewards.length === 0 : isLoyaltyIdSettled,
    /** The order API always has some rewards to buy. An empty list means that something went wrong. */
    hasNoPointsRewards: !isLoading && !stale && data !== undefined && pointsRewards.length === 0,
    firstName: data?.currentCustomer?.firstName ?? formatMessage({ id: 'yDUWai', defaultMessage: 'Guest' }),
    availablePoints: profile?.points?.available ?? 0,
    pendingPoints: profile?.points?.pending ?? 0,
    totalPoints: profile?.points?.total ?? 0,
    /** Undefined when the order API could not tell: that isn't the same as none. So are the rewards. */
    challenges: data?.challenges ?? undefined,
    rewards: profile?.rewards ?? undefined,
    pointsRewards,
    customerTier,
    isOptedOut: customerTier === TierName.RewardsOptedOut,
    refetch: () => (isMember ? refetch({ requestPolicy: 'cache-and-network' }) : refetchLoyaltyId()),
  };
}

interface ProfileAnswer {
  data?: { loyaltyProfile: object | null };
  error?: Error;
  stale: boolean;
}

/**
 * Whether missing points or rewards mean that the customer has none. A stale profile may lack them only because other
 * queries have loaded the rest.
 */
function checkIfNone({ data, error, stale }: ProfileAnswer): boolean {
  return data !== undefined && !error && !(stale && data.loyaltyProfile);
}

/**
 * The points that the customer can spend; 0 for a guest, and undefined while nobody can tell. They are fetched again when
 * the screen gets focus.
 */
export function useLoyaltyAvailablePoints(): number | undefined {
  const isLoggedIn = useIsLoggedIn();
  const isFocused = useIsFocused();
  const [answer] = useLoyaltyPointsQuery({
    requestPolicy: 'cache-and-network',
    pause: !isLoggedIn || !isFocused,
  });
  if (!isLoggedIn) return 0;
  return answer.data?.loyaltyProfile?.points?.available ?? (checkIfNone(answer) ? 0 : undefined);
}

/** Whether the customer is a premium member. The app asks once, when it starts; all other callers read the cache. */
export function useLoyaltyPremiumStatus({ requestPolicy = 'cache-only' }: { requestPolicy?: RequestPolicy } = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching, stale }] = useLoyaltyPremiumStatusQuery({ requestPolicy, pause: !isLoggedIn });
  const status = isLoggedIn ? data?.loyaltyProfile?.rewardsPremiumStatus : undefined;
  const isPremium = status?.isActive ?? false;

  // Before the app has asked, a caller that reads only the cache gets an empty answer, which doesn't count.
  const isPending = !data || fetching || stale;
  const [wasPending, setWasPending] = useState(isPending);
  useEffect(() => setWasPending(isPending), [isPending]);

  return {
    isFetchingPremiumStatus: fetching,
    /** True for a moment when a request has ended. */
    hasResolvedPremiumStatus: wasPending && !isPending,
    isPremium,
    premiumExpiration: (isPremium && status?.expirationDate) || undefined,
  };
}

/** All that points can buy, cheapest first; undefined while nobody can tell. */
export function useLoyaltyPointsRewards() {
  const isLoggedIn = useIsLoggedIn();
  const [answer, refetch] = useLoyaltyPointsRewardsQuery({
    requestPolicy: 'cache-and-network',
    pause: !isLoggedIn,
  });
  const known = answer.data?.loyaltyProfile?.pointsRewards ?? (checkIfNone(answer) ? noPointsRewards : undefined);
  return {
    pointsRewards: isLoggedIn ? known : noPointsRewards,
    isFetchingPointsRewards: answer.fetching || (answer.stale && known === undefined),
    refetchPointsRewards: () => refetch({ requestPolicy: 'cache-and-network' }),
  };
}

type PricedReward = Pick<PointsReward, 'id' | 'name' | 'points'>;

/** The cheapest reward that the customer can't afford yet, and how many points are missing. */
export function findNextReward<Reward extends PricedReward>(
  availablePoints: number,
  pointsRewards: readonly Reward[],
): { reward: Reward; pointsLeft: number } | undefined {
  const reward = pointsRewards.find(({ points }) => (points ?? 0) > availablePoints);
  return reward && { reward, pointsLeft: (reward.points ?? 0) - availablePoints };
}

export interface NextReward {
  id: string;
  /** The name in lower case, for use within a sentence. */
  name: string;
  points: number;
  pointsLeft: number;
}

export function useNextUnlockableReward(
  availablePoints: number,
  pointsRewards: readonly PricedReward[],
): NextReward | undefined {
  const next = findNextReward(availablePoints, pointsRewards);
  if (!next) return undefined;
  const { id, name, points } = next.reward;
  return { id, name: (name ?? '').toLocaleLowerCase(), points: points ?? 0, pointsLeft: next.pointsLeft };
}
