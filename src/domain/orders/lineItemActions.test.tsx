import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import { noop } from '@/common/functions/functions';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersStackProvider, useNoticeBannersStack } from '@/plinth/notices';

import { useFavoriteLineItem } from './lineItemActions';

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

it('waits for a favorite no longer than an answer may take', async () => {
  jest.useFakeTimers();
  fakeOrderApi({ FavoriteLineItem: () => new Promise<object>(noop) });
  const { result } = renderHook(useHearts, { wrapper: Surroundings });
  await act(async () => {
    void result.current.handleFavoriteLineItem({ lineItemId: '1', productId: '2', favorited: true });
  });
  expect(result.current.isFavoringLineItem).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(result.current.isFavoringLineItem).toBe(false);
  expect(result.current.banners.map(({ text }) => text)).toEqual(['Something went wrong, please try again later.']);
});
