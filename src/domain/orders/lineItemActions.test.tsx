import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { noop } from '@/common/functions/functions';
import { copyText } from '@/device/copyText';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';

import { useFavoriteLineItem, useShareLineItem } from './lineItemActions';

jest.mock('@/device/copyText');

function Surroundings({ children }: PropsWithChildren) {
  return (
    <IntlProvider locale="en-US" defaultLocale="en-US">
      <ApiClientProvider>
        <NoticeBannersStackProvider>{children}</NoticeBannersStackProvider>
      </ApiClientProvider>
    </IntlProvider>
  );
}

function useHearts() {
  return { ...useFavoriteLineItem(), banners: useNoticeBannersStack() };
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const dish = (favorited: boolean) => ({
  data: { lineItem: { __typename: 'LineItemSuccess', lineItem: { __typename: 'LineItem', id: '1', favorited } } },
});

it.each([
  ['finds the heart as the guest wants it', dish(true), true, []],
  ['finds it as it was', dish(false), false, [expect.stringContaining('not heard back')]],
  ['hears nothing at all', () => new Promise<object>(noop), false, [expect.stringContaining('not heard back')]],
])('asks about a favorite that gets no answer, and %s', async (_, state, isDone, notices) => {
  jest.useFakeTimers();
  fakeOrderApi({ FavoriteLineItem: () => new Promise<object>(noop), FavoriteState: state });
  const { result } = renderHook(useHearts, { wrapper: Surroundings });
  let outcome: Promise<boolean> | undefined;
  await act(async () => {
    outcome = result.current.handleFavoriteLineItem({ lineItemId: '1', productId: '2', favorited: true });
  });
  expect(result.current.isFavoringLineItem).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.isFavoringLineItem).toBe(false);
  expect(await outcome).toBe(isDone);
  expect(result.current.banners.map(({ text }) => text)).toEqual(notices);
});

it('believes the account when the answer about a favorite is empty', async () => {
  fakeOrderApi({ FavoriteLineItem: { data: { favoriteLineItem: null } }, FavoriteState: dish(true) });
  const { result } = renderHook(useHearts, { wrapper: Surroundings });
  const heart = { lineItemId: '1', productId: '2', favorited: true };
  expect(await act(() => result.current.handleFavoriteLineItem(heart))).toBe(true);
  expect(result.current.banners).toEqual([]);
});

it.each([
  ['says that it is copied', true, ['Copied link']],
  ['says that it is not', false, ['Something went wrong, please try again later.']],
])('shares a link where there is no share sheet, and %s', async (_, isCopied, notices) => {
  jest.mocked(copyText).mockResolvedValue(isCopied);
  const { result } = renderHook(() => ({ ...useShareLineItem(), banners: useNoticeBannersStack() }), {
    wrapper: Surroundings,
  });
  await act(() => result.current.handleShareLineItem('https://ostrel.example/share/1', 'North Pier'));
  expect(result.current.banners.map(({ text }) => text)).toEqual(notices);
});
