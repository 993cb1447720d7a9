/*
 * Turns challenges from the order API into what the offer cards show, and picks the ones worth
 * offering. The functions are pure and share nothing but the status names. A card's look follows
 * from its status, theme, kind of progress and layout together, so a change to one condition can
 * affect several kinds of card.
 */
import { ChallengeProgressType, ChallengeStatus, ChallengeThemeV2 } from '@/order-api/schemaTypes.generated';

import type { Challenge } from './loyaltyProfile';

export type OfferLayout = 'standard' | 'compact';

const { NotStarted, Started, InProgress, Completed } = ChallengeStatus;

/** The label above a wide card's title. */
const tags = { [NotStarted]: 'new', [Started]: 'started', [InProgress]: 'progress', [Completed]: undefined } as const;

type OfferBadge = { type: 'completed' } | { type: 'points'; points: number } | { type: 'times'; count: number };

/** What an offer's card shows, by the customer's progress, by what the offer counts, and by the card's size. */
export function describeOffer(offer: Challenge, layout: OfferLayout = 'standard') {
  const { status, themeV2, progressType, achieved } = offer;
  const hurdles = offer.multipleBehaviorDetails?.hurdleBehaviors ?? [];
  const isUnderWay = status === Started || status === InProgress;
  const isBegun = isUnderWay || status === Completed;
  const isUnlimited = themeV2 === ChallengeThemeV2.Unlimited;
  const isHurdle = themeV2 === ChallengeThemeV2.Hurdle;
  const isInSteps = progressType === ChallengeProgressType.Step;
  const isCompact = layout === 'compact';

  const findBadge = (): OfferBadge | undefined => {
    // This comes before the check for completion, so an endless offer shows its count and never
    // the completed badge.
    if (isUnlimited) {
      const hasCounted = status === InProgress || status === Completed;
      return hasCounted && achieved > 0 ? { type: 'times', count: achieved } : undefined;
    }
    if (status === Completed) return { type: 'completed' };
    // The points are those of the furthest hurdle with progress, not a sum: outcomes 50, 100 and
    // 200 with only the first two achieved give 100. An outcome of 0 gives no badge.
    const points = isHurdle && status === InProgress && hurdles.findLast((hurdle) => hurdle.achieved > 0)?.outcome;
    return points ? { type: 'points', points } : undefined;
  };

  const findBar = () => {
    // A hurdle offer keeps its steps after completion, while a plain one loses them.
    if (isInSteps) return !isUnlimited && (isHurdle ? isBegun : isUnderWay) ? 'steps' : undefined;
    if (isHurdle) return isBegun && hurdles.length > 0 ? 'hurdles' : undefined;
    return isUnderWay ? 'spend' : undefined;
  };

  return {
    badge: findBadge(),
    tag: isCompact ? undefined : tags[status],
    bar: findBar(),
    hurdles,
    canStart: status === NotStarted,
    canOrder: isUnderWay && !(isCompact && isUnlimited && isInSteps),
  } as const;
}

/** The points of each hurdle, at the step that takes it. */
export function getStepLabels({ goal, multipleBehaviorDetails }: Challenge): (string | undefined)[] {
  const hurdles = multipleBehaviorDetails?.hurdleBehaviors ?? [];
  if (hurdles.length === 0) return [];
  const labels = Array.from<string | undefined>({ length: goal });
  let step = 0;
  for (const hurdle of hurdles) {
    step += hurdle.goal;
    // `step` is the running total, so hurdles of 2 and 3 steps label indexes 1 and 4. Without the
    // check, a hurdle past the goal would lengthen the list beyond the number of steps.
    if (step <= goal) labels[step - 1] = String(hurdle.outcome);
  }
  return labels;
}

interface OfferList<Offer> {
  offers: readonly Offer[];
  seenIds: readonly string[];
  withInProgress: boolean;
}

/** The offers that the customer hasn't seen, new ones first. A completed challenge is no longer an offer. */
export function chooseOffers<Offer extends Pick<Challenge, 'id' | 'status'>>({
  offers,
  seenIds,
  withInProgress,
}: OfferList<Offer>): Offer[] {
  const isNew = ({ status }: Offer) => status === NotStarted || status === Started;
  const isUnderWay = ({ status }: Offer) => withInProgress && status === InProgress;
  // Two filters are joined instead of one sort, so the given order survives within each group. No
  // status passes both, so joining them repeats nothing.
  return [...offers.filter(isNew), ...offers.filter(isUnderWay)].filter(({ id }) => !seenIds.includes(id));
}
