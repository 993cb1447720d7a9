import { act, render, screen } from '@testing-library/react';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { removeContentfulCache } from '@/services/content/contentCache';
import { AppProviders } from '@/ui/testing/AppProviders';

import { GiftCardsScreen } from './GiftCardsScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
const mockGetEntries = jest.fn();
jest.mock('@/services/content/contentClients', () => ({
  contentClients: { delivery: { getEntries: (query: object) => mockGetEntries(query) } },
}));
let mockIsFocused = true;
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => ({}),
  useIsFocused: () => mockIsFocused,
}));
let mockIsOnline = true;
jest.mock('expo-network', () => ({
  ...jest.requireActual('expo-network'),
  useNetworkState: () => ({ isInternetReachable: mockIsOnline }),
}));

const heart = { fields: { id: 'heart', title: 'A heart', cover: { fields: { file: { url: 'heart.webp' } } } } };
const catalog = { fields: { giftCardCategories: [{ fields: { id: 'all', category: 'All', giftCards: [heart] } }] } };
const ask = jest.fn(async () => [catalog]);

const setFocus = (isFocused: boolean) => {
  mockIsFocused = isFocused;
};
const setOnline = (isOnline: boolean) => {
  mockIsOnline = isOnline;
};

beforeEach(() => {
  fakeOrderApi({});
  removeContentfulCache();
  mockGetEntries.mockImplementation(async (query) => (query.content_type === 'giftCardsScreen' ? ask() : []));
});

it.each([
  ['the guest comes back to it', setFocus],
  ['the network returns', setOnline],
])('asks for designs that have failed once %s, and keeps those that it has', async (_, set) => {
  ask.mockRejectedValueOnce(new Error('Lost'));
  const { rerender } = render(<GiftCardsScreen />, { wrapper: AppProviders });
  const comeBack = async () => {
    for (const isThere of [false, true]) {
      set(isThere);
      await act(async () => rerender(<GiftCardsScreen />));
    }
  };
  expect(await screen.findByText('Something went wrong')).toBeTruthy();
  const card = 'Select "A heart" gift card';
  await comeBack();
  expect(await screen.findByRole('button', { name: card })).toBeTruthy();

  removeContentfulCache();
  ask.mockRejectedValueOnce(new Error('Lost'));
  await comeBack();
  expect(screen.getByRole('button', { name: card })).toBeTruthy();
  expect(screen.queryByText('Something went wrong')).toBeNull();
});
