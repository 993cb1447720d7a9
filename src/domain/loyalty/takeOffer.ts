import type { Client, DocumentInput } from '@urql/core';

import { askAnew, sendOnce } from '@/order-api/requests';
import { ChallengeStatus } from '@/order-api/schemaTypes.generated';

import { LoyaltyOffersDocument, type LoyaltyOffersQuery } from './Offers.generated';

export const offerOutcomeUnknown = {
  id: 'loyalty.offerOutcomeUnknown',
  defaultMessage: 'We have not heard back about this offer. Please look at it again in a moment.',
};

interface OptInAnswer {
  challengeOptInV2: { __typename: 'Challenge'; status: ChallengeStatus } | { __typename: 'LoyaltyOptInFailed' } | null;
}

interface TakenOffer {
  /** How far the customer is with it now; nothing when they don't have it. */
  status?: ChallengeStatus;
  /** The answer got lost, so the app can't tell whether the customer has taken the offer. */
  isUnknown: boolean;
}

/** Tells the order API that the customer takes part in an offer. */
export async function takeOffer(
  client: Client,
  document: DocumentInput<OptInAnswer, { challengeId: string }>,
  challengeId: string,
): Promise<TakenOffer> {
  const readStatus = async () => {
    const { data } = await askAnew<LoyaltyOffersQuery>(client, LoyaltyOffersDocument);
    return data?.challenges?.find(({ id }) => id === challengeId)?.status;
  };
  const { outcome, data, found } = await sendOnce<OptInAnswer, ChallengeStatus>(
    client,
    document,
    { challengeId },
    {
      checkAnswer: ({ challengeOptInV2 }) => challengeOptInV2?.__typename === 'Challenge',
      // An offer that is taken twice is refused the second time.
      doubt: { ask: readStatus, hasHappened: (status) => status !== ChallengeStatus.NotStarted, doubtsRefusal: true },
    },
  );
  const answer = data?.challengeOptInV2;
  return { status: answer?.__typename === 'Challenge' ? answer.status : found, isUnknown: outcome === 'unknown' };
}
