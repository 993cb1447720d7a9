import type { PointsReward } from './loyaltyProfile';

type Ladder = readonly Pick<PointsReward, 'points'>[];

/**
 * How much of a bar over the ladder is filled. The steps are at equal distances, whatever they cost, after a first one
 * for 0 points. Between two steps, the fill follows the points.
 */
export function getFillWidth(points: number, pointsRewards: Ladder, barWidth: number): number {
  const prices = pointsRewards.map((reward) => reward.points ?? 0);
  const reachedCount = prices.findLastIndex((price) => points >= price) + 1;
  const next = prices[reachedCount];
  if (next === undefined) return barWidth;
  if (points === 0) return 0;
  const previous = prices[reachedCount - 1] ?? 0;
  const column = barWidth / (prices.length + 1);
  const steps = reachedCount + (points - previous) / (next - previous);
  return Math.min(barWidth, (steps + 0.5) * column + reachedCount);
}

/** The customer's share of the way to the dearest reward; more than 100 with more points than that costs. */
export function getLadderPercentage(points: number, pointsRewards: Ladder): number {
  const topPrice = pointsRewards.at(-1)?.points;
  return topPrice ? Math.round((points / topPrice) * 100) : 0;
}

interface ProgressBenefit {
  title: string;
  maxPoints?: number;
  isPendingBenefit: boolean;
}

interface Progress {
  availablePoints: number;
  pendingPoints: number;
  homeProgressBenefits: readonly ProgressBenefit[];
}

/** The brand's text for a customer with this many points, if there is one. */
export function getProgressBenefit({
  availablePoints,
  pendingPoints,
  homeProgressBenefits,
}: Progress): string | undefined {
  const first = homeProgressBenefits.find(({ maxPoints }) => maxPoints === 0)?.title;
  if (availablePoints === 0) {
    const pending = homeProgressBenefits.find(({ isPendingBenefit }) => isPendingBenefit)?.title;
    return pendingPoints === 0 ? first : pending?.replaceAll('{points}', String(pendingPoints));
  }
  const next = homeProgressBenefits.find(({ maxPoints = 0 }) => maxPoints > availablePoints);
  return next?.title.replaceAll('{points}', String((next.maxPoints ?? 0) - availablePoints)) || first;
}
