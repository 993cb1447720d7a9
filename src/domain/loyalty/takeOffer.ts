import type { Client, DocumentInput } from '@urql/core';

import { askAnew, sendOnce } from '@/order-api/requests';
import type { ChallengeStatus } from '@/order-api/schemaTypes.generated';

import { LoyaltyOffersDocument, type LoyaltyOffersQuery } from './Offers.generated';

interface OptInAnswer {
  challengeOptInV2: { __typename: 'Challenge'; status: ChallengeStatus } | { __typename: 'LoyaltyOptInFailed' } | null;
}

/**
 * Takes an offer on, and gives how far the customer is with it then. Without a clear yes the offer itself is asked: the
 * answer may have got lost, and what the browser sends again is refused because of the first time.
 */
export async function takeOffer(
  client: Client,
  document: DocumentInput<OptInAnswer, { challengeId: string }>,
  challengeId: string,
): Promise<ChallengeStatus | undefined> {
  const { data } = await sendOnce(client, document, { challengeId });
  if (data?.challengeOptInV2?.__typename === 'Challenge') return data.challengeOptInV2.status;
  const offers = await askAnew<LoyaltyOffersQuery>(client, LoyaltyOffersDocument);
  return offers.data?.challenges?.find(({ id }) => id === challengeId)?.status;
}
