import { getFillWidth, getLadderPercentage, getProgressBenefit } from './rewardsLadder';

const ladder = [500, 1000, 2500].map((points) => ({ points }));

it.each([
  [0, 0, 0],
  [250, 100, 10],
  [500, 151, 20],
  [1750, 302, 70],
  [2500, 400, 100],
  [3000, 400, 120],
])('fills a bar for %d points up to %d of 400, and says %d per cent', (points, width, percentage) => {
  expect(getFillWidth(points, ladder, 400)).toBe(width);
  expect(getLadderPercentage(points, ladder)).toBe(percentage);
});

it('has no percentage where the dearest reward has no price', () => {
  expect(getLadderPercentage(300, [{ points: null }])).toBe(0);
  expect(getLadderPercentage(300, [])).toBe(0);
});

const homeProgressBenefits = [
  { title: 'Order!', maxPoints: 0, isPendingBenefit: false },
  { title: '{points} are coming', isPendingBenefit: true },
  { title: '{points} to a drink', maxPoints: 100, isPendingBenefit: false },
  { title: '{points} to a side', maxPoints: 250, isPendingBenefit: false },
];

it.each([
  [0, 0, 'Order!'],
  [0, 80, '80 are coming'],
  [120, 80, '130 to a side'],
  [250, 0, 'Order!'],
])('says with %d points, and %d on their way: %s', (availablePoints, pendingPoints, text) => {
  expect(getProgressBenefit({ availablePoints, pendingPoints, homeProgressBenefits })).toBe(text);
  expect(getProgressBenefit({ availablePoints, pendingPoints, homeProgressBenefits: [] })).toBeUndefined();
});
