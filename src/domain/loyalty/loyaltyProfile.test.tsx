/*
 * Checks what the profile hooks ask the order API for and what they then report, against a fake
 * API that answers by operation name. The first test compares a hook's result with the list of
 * operations sent. The second loads the membership id first and only then mounts a reader of
 * points and rewards. As the reader's own queries stay unanswered, its text rests on what the id
 * query has already told.
 */
import { act, render, renderHook, screen } from '@testing-library/react';

import { useIsLoggedIn } from '@/domain/session/authState';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import {
  useHasUnseenChallenges,
  useLoyaltyAvailablePoints,
  useLoyaltyPointsRewards,
  useLoyaltyProfileId,
} from './loyaltyProfile';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
}));

const member = { __typename: 'LoyaltyProfile', loyaltyId: 'L1', customerId: '7' };

it.each([
  ['a guest', false, member, false, []],
  ['a customer who has not joined', true, null, false, ['LoyaltyProfileId']],
  ['a member', true, member, true, ['LoyaltyProfileId', 'HasUnseenChallenges']],
])('asks about challenges for members only: %s', async (_, isLoggedIn, loyaltyProfile, expected, asked) => {
  jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
  // The API would say true in each row, so a false result comes from the hook's own check of the
  // membership.
  const hasUnseenChallenges = { __typename: 'HasUnseenChallenges', hasUnseenChallenges: true };
  const api = fakeOrderApi({
    LoyaltyProfileId: { data: { loyaltyProfile } },
    HasUnseenChallenges: { data: { hasUnseenChallenges } },
  });
  const { result } = renderHook(() => useHasUnseenChallenges('cache-and-network'), { wrapper: ApiClientProvider });
  // The second query starts only after the first has brought an id, so the wait must cover both.
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  expect([result.current, api.names()]).toEqual([expected, asked]);
});

function Wealth() {
  const points = useLoyaltyAvailablePoints();
  const { pointsRewards, isFetchingPointsRewards } = useLoyaltyPointsRewards();
  return `Points: ${points}, rewards: ${pointsRewards?.length ?? (isFetchingPointsRewards && 'on their way')}`;
}

/**
 * The id query stays mounted while `isOpen` later adds the reader, so its answer is there before
 * `Wealth` asks.
 */
function App({ isOpen = false }) {
  useLoyaltyProfileId();
  return isOpen && <Wealth />;
}

it.each([
  ['nothing yet of a member', member, 'Points: undefined, rewards: on their way'],
  ['that a customer who has not joined has none', null, 'Points: 0, rewards: 0'],
])('knows %s while it asks for points and rewards', async (_, loyaltyProfile, expected) => {
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
  // A promise that never settles keeps both queries fetching until the test ends.
  const unanswered = new Promise<object>(() => {});
  fakeOrderApi({
    LoyaltyProfileId: { data: { loyaltyProfile } },
    LoyaltyPoints: () => unanswered,
    LoyaltyPointsRewards: () => unanswered,
  });
  const { rerender } = render(<App />, { wrapper: ApiClientProvider });
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  rerender(<App isOpen />);
  await act(async () => {});
  expect(screen.getByText(expected)).toBeTruthy();
});
