import { act, renderHook } from '@testing-library/react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { emptyCart } from './preparedCart';
import { makeCart } from './testing/bagFixtures';
import { useUpsells } from './upsells';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tea = { __typename: 'Product', id: 'tea', name: 'Tea', cost: 300, channelCost: 300, outOfStock: false };
const drinks = { __typename: 'UpsellCategory', id: '1', name: 'Drinks', categoryRanking: 1, products: [tea] };

/** Shows one bag after the other, each for this long, and tells whether extras are offered first. */
async function offerFor(carts: readonly ReturnType<typeof makeCart>[], answerAfterMs = 100) {
  fakeOrderApi({
    CategoryUpsells: async () => {
      await new Promise((resolve) => setTimeout(resolve, answerAfterMs));
      return { data: { categoryUpsells: [{ ...drinks, products: [{ ...tea, imageUrl: null, menuId: '1' }] }] } };
    },
  });
  const { result, rerender } = renderHook(useUpsells, { wrapper: CartProviders, initialProps: emptyCart });
  const offers: boolean[] = [];
  for (const cart of carts) {
    rerender(cart);
    for (let second = 0; second < 5; second += 1) await act(() => jest.advanceTimersByTimeAsync(1000));
    offers.push(result.current.shouldRenderCategoryUpsells);
  }
  return { offers, isWaiting: result.current.isLoadingUpsells };
}

const full = makeCart({ restaurantId: '101' });
const empty = { ...full, lineItems: [] };

it.each([
  ['offers extras before a new bag is seen', [full], 100, [true]],
  ['offers none before an empty bag, which does not count as seen', [empty, full], 100, [false, true]],
  ['waits a few seconds for them, and then does without', [full], 4000, [false]],
])('%s', async (_, carts, answerAfterMs, offers) => {
  expect(await offerFor(carts, answerAfterMs)).toEqual({ offers, isWaiting: false });
});
