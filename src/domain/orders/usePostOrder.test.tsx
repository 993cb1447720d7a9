import { act, renderHook, waitFor } from '@testing-library/react';

import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { usePostOrder } from './usePostOrder';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => true,
}));

afterEach(() => jest.restoreAllMocks());

it.each([
  ['2026-03-04T09:00:00-05:00', true, true],
  ['2026-03-04T08:59:59-05:00', true, false],
  [undefined, false, false],
])('takes an order wanted at %s for placed: %s, just now: %s', async (wantedTime, hasPlacedOrder, isPostOrder) => {
  jest.spyOn(Date, 'now').mockReturnValue(new Date(2026, 2, 4, 12).getTime());
  const orders = wantedTime ? [{ __typename: 'Order', id: '1', wantedTime }] : [];
  fakeOrderApi({ LastOrderDate: { data: { orders: { __typename: 'OrdersResponseSuccess', orders } } } });
  const { result } = renderHook(() => usePostOrder('cache-first'), { wrapper: ApiClientProvider });
  expect(result.current).toEqual({ hasPlacedOrder: false, isPostOrder: false, isLoadingPostOrder: true });
  await waitFor(() => expect(result.current).toEqual({ hasPlacedOrder, isPostOrder, isLoadingPostOrder: false }));
});

it('looks at the clock again when the guest comes back', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(new Date(2026, 2, 4, 12).getTime());
  const orders = [{ __typename: 'Order', id: '1', wantedTime: '2026-03-04T12:15:00-05:00' }];
  fakeOrderApi({ LastOrderDate: { data: { orders: { __typename: 'OrdersResponseSuccess', orders } } } });
  const { result } = renderHook(() => usePostOrder('cache-first'), { wrapper: ApiClientProvider });
  await waitFor(() => expect(result.current.isPostOrder).toBe(true));
  clock.mockReturnValue(new Date(2026, 2, 4, 16).getTime());
  for (const state of ['hidden', 'visible'] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  }
  expect(result.current.isPostOrder).toBe(false);
});
