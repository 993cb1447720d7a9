import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { noCustomer } from '@/domain/bag/ordering/OrderingMachineContext';
import type { OrderState } from '@/domain/bag/ordering/useOrderingMachine';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderInApp } from '@/ui/testing/renderInApp';

import { BagLoyalty } from './BagLoyalty';
import { BagLoyaltyBenefits } from './BagLoyaltyLayers';

/**
 * The name has to start with "mock": Jest lifts jest.mock above the imports and lets its factory
 * use outer variables with that prefix. The inner arrow function reads the variable when the hook
 * runs, by which time it has its value.
 */
const mockRouter = { dismissTo: jest.fn() };
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useRouter: () => mockRouter }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
}));

const makeReward = (id: string, name: string) => ({
  __typename: 'Reward' as const,
  id,
  name,
  expirationDate: '2026-03-16T12:00:00',
  rewardType: 'NON_PREMIUM' as const,
  redeemable: true,
  redeemableAt: '2026-01-01T12:00:00',
  redemptionChannel: 'All' as const,
  terms: null,
  assetUrl: null,
});

const rewards = [makeReward('1', 'Free Side'), makeReward('2', 'Free Drink')];

/**
 * One set of mocks serves the whole module, so a test that asserts on missing calls has to clear
 * them first.
 */
const operations = {
  showLoyaltyInfo: jest.fn(),
  applyBagReward: jest.fn(),
  removeBagReward: jest.fn(),
};

/**
 * With 0 points available, this reward is 400 points away, which gives the text "You're 400 pts
 * from a Free Drink!".
 */
const drink = {
  __typename: 'PointsReward',
  id: '9',
  points: 400,
  name: 'Free Drink',
  redeemable: false,
  assetUrl: null,
};
const loyaltyProfile = { __typename: 'LoyaltyProfile', customerId: '1', pointsRewards: [drink] };

async function open(
  state: Partial<OrderState>,
  isLoggedIn = true,
  pointsRewards: object = { data: { loyaltyProfile } },
) {
  // Login and API answer must be in place before the render, since the section reads both from its
  // first render on.
  jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
  fakeOrderApi({ LoyaltyPointsRewards: pointsRewards });
  const customer = { ...noCustomer, isNewCustomer: false };
  // The case's own state is spread last and wins over these defaults. That includes an explicit
  // undefined: the case with availablePoints undefined really removes the 0.
  const idle = { promoCode: '', rewards: [], areRewardsKnown: true, availablePoints: 0, customer };
  await renderInApp(<BagLoyalty orderState={{ ...operations, ...idle, ...state } as OrderState} />);
}

/**
 * The section takes someone as new only when areOrdersAwaited is false. So this customer gets the
 * promo code field, while plain noCustomer doesn't.
 */
const newCustomer = { ...noCustomer, areOrdersAwaited: false };
const optedOut = { ...newCustomer, isOptedOutFromLoyalty: true };

it.each<[string, Partial<OrderState>, boolean, string[]]>([
  [
    'a guest',
    {},
    false,
    ['Complete your order + earn', 'Get a free side of Lattice Crisps when you create an account'],
  ],
  [
    'a new member',
    { customer: newCustomer },
    true,
    ['You’re about to get rewarded', "You're 400 pts from a Free Drink!", 'Add'],
  ],
  [
    'a customer of whom nothing is known yet',
    { customer: noCustomer, availablePoints: undefined },
    true,
    ['You’re about to get rewarded'],
  ],
  ['a member', { availablePoints: 1250 }, true, ['You have 1,250 points', 'No rewards are available at the moment.']],
  ['who left the programme', { customer: { ...optedOut, isNewCustomer: false }, rewards }, true, []],
  ['who left it, but may use codes', { customer: optedOut, rewards }, true, ['Add']],
])('shows %s the right texts about points and rewards', async (_, state, isLoggedIn, texts) => {
  await open(state, isLoggedIn);
  // These patterns collect the section's texts about points, rewards and codes, whether expected
  // or not. Comparing the whole list therefore also fails on a text that should be absent.
  const all = [/earn$/, /^You/, /^Get a/, /^No rewards/, /^Add$/, /^Valid/].flatMap((text) =>
    screen.queryAllByText(text),
  );
  // Matches come grouped by pattern and not in the order of the case, so both lists are sorted.
  // The expected one is copied first, because sort changes its array.
  expect(all.map(({ textContent }) => textContent).sort()).toEqual([...texts].sort());
});

/**
 * The API did answer here, and the answer is that there is no profile. That differs from an error,
 * after which nothing is known.
 */
const none = { data: { loyaltyProfile: null } };

it.each<[string, Partial<OrderState>, object, number]>([
  ['that are for points', {}, new Error('Lost'), 0],
  ['of the customer', { areRewardsKnown: false }, none, 0],
  ['of someone without a profile', {}, none, 1],
])('says that there are none only when that is known of the rewards %s', async (_, state, pointsRewards, count) => {
  await open(state, true, pointsRewards);
  // The title proves that the section is on the screen, so a count of 0 below can't come from an
  // empty page.
  expect(screen.getByText(/rewarded$/)).toBeTruthy();
  expect(screen.queryAllByText(/^No rewards/)).toHaveLength(count);
});

it('applies or removes one reward, while the others are locked', async () => {
  await open({ rewards, appliedRewardId: '1' });
  fireEvent.click(screen.getByRole('button', { name: 'Remove reward: Free Side' }));
  fireEvent.click(screen.getByRole('button', { name: 'Apply reward: Free Drink' }));
  // Each mock has one call with one argument, the id of the reward: '1' is removed as the applied
  // one, '2' is applied.
  expect([operations.removeBagReward.mock.calls, operations.applyBagReward.mock.calls]).toEqual([[['1']], [['2']]]);
});

it('locks all rewards while one is being applied', async () => {
  // The previous test has already called this shared mock.
  operations.applyBagReward.mockClear();
  // Reward 1 is the one that loads, so the click goes to reward 2, which is locked by the running
  // action.
  await open({ rewards, rewardIdBeingUpdated: '1', isPerformingBagAction: true });
  fireEvent.click(screen.getByRole('button', { name: 'Apply reward: Free Drink' }));
  expect(operations.applyBagReward).not.toHaveBeenCalled();
});

/** The bag's section for a customer whose rewards never load. */
function UnluckyBag() {
  const [isFetchingRewards, setIsFetchingRewards] = useState(false);
  const state: Partial<OrderState> = {
    ...{ rewards: [], areRewardsKnown: true, isFetchingRewards, hasFailedToLoadRewards: !isFetchingRewards },
    ...{ customer: newCustomer, promoCode: '', availablePoints: 0 },
    // Each retry goes from failed to fetching and back to failed. The third argument of setTimeout
    // is handed to the setter, so the timer calls setIsFetchingRewards(false).
    refetchRewards() {
      setIsFetchingRewards(true);
      setTimeout(setIsFetchingRewards, 0, false);
    },
  };
  return <BagLoyalty orderState={state as OrderState} />;
}

it.each([
  ['rewards', <UnluckyBag key="bag" />, { data: { loyaltyProfile } }],
  ['benefits', <BagLoyaltyBenefits key="benefits" />, new Error('Lost')],
])('offers to load the %s again up to five times', async (_, piece, pointsRewards) => {
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  fakeOrderApi({ LoyaltyPointsRewards: pointsRewards });
  await renderInApp(piece);
  // The button goes away during a load, so each round waits until it is back before pressing it.
  for (let count = 0; count < 5; count += 1) fireEvent.click(await screen.findByRole('button', { name: 'Refresh' }));
  expect(await screen.findByText(/taking longer than expected/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Refresh' })).toBeNull();
  // After a failure the bag must not name a next reward, even though the points rewards themselves
  // did load in the first case.
  expect(screen.queryByText(/^You're 400 pts/)).toBeNull();
});
