/*
 * Checks where a customer ends up after redeeming a gift card, both when they wait on the screen
 * and when they go elsewhere first. Each case fills in the form and presses the button, holds back
 * the order API's answer, lets the customer act, and only then releases it. The routes other than
 * the form show just their path, so the last expectation reads the current screen from the text.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { router, usePathname } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';

import { openAccountPage, press, type } from '@/features/account/testing/openAccountPage';

import { AddGiftCardScreen } from './AddGiftCardScreen';

jest.mock('@/order-api/cache/storage/entryStore', () => jest.requireActual('@/order-api/cache/storage/entryStore.ts'));
// Tests can't load the animation of the header's title.
jest.mock('@/plinth/headers', () => ({
  ...jest.requireActual('@/plinth/headers'),
  ScrollViewWithHeaderTitle: ({ children }: PropsWithChildren) => children,
}));

jest.mock('@/ui/firewall/AwsWafWebView', () => ({ AwsWafWebView: () => null }));

const Path = () => <Text>{usePathname()}</Text>;

const routes = {
  '(modals)/add-gift-card/index': AddGiftCardScreen,
  '(tabs)/account/gift-cards/index': Path,
  '(tabs)/(menu)/[restaurantSlug]/menu/index': Path,
};

const balance = { __typename: 'GiftCardBalance', customerId: '7', giftCardBalance: 0 };

it.each([
  ['leads to the balance once a card is redeemed', () => {}, '/account/gift-cards'],
  ['leads nobody away from another screen', () => router.replace('/hudson-square/menu'), '/hudson-square/menu'],
])('%s', async (_, goOn, path) => {
  // Does nothing until RedeemGiftCard is requested, when the handler below puts the promise's
  // resolve here. The test waits for that request first, or the answer would be lost.
  let answer = (_: object) => {};
  const api = await openAccountPage(routes, '/add-gift-card', {
    GiftCardInfo: { data: { giftCardBalance: balance } },
    RedeemGiftCard: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  await type('Gift card number', '7000250011112222');
  await type('Registration code', '1234');
  await press('button', 'Redeem gift card');
  await waitFor(() => expect(api.names()).toContain('RedeemGiftCard'));
  await act(async () => goOn());
  await act(async () => answer({ data: { redeemGiftCard: { ...balance, giftCardBalance: 2500 } } }));
  expect(await screen.findByText('Credit added successfully')).toBeTruthy();
  expect(screen.getByText(path)).toBeTruthy();
});
