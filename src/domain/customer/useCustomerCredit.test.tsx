import { renderHook, waitFor } from '@testing-library/react';
import { useIsFocused } from 'expo-router';

import { useIsLoggedIn } from '@/domain/session/authState';
import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { useCustomerCredit } from './useCustomerCredit';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(() => true) }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(() => true),
}));

it('does not know the credit when only its list cannot be read', async () => {
  const customer = { __typename: 'Customer', id: '7', availableCredit: 500, useCredit: true, credits: null };
  const errors = [{ message: 'Broken', path: ['currentCustomer', 'credits'] }];
  fakeOrderApi({ CustomerCredits: { data: { currentCustomer: customer }, errors } });
  const { result } = renderHook(() => useCustomerCredit(), { wrapper: ApiClientProvider });
  await waitFor(() => expect(result.current).toMatchObject({ availableCredit: 500, isLoadingCredits: false }));
  expect(result.current.isCreditKnown).toBe(false);
});

it('reads the credit again each time the screen opens, and forgets it when the customer signs out', async () => {
  const customer = { __typename: 'Customer', id: '7', availableCredit: 500, useCredit: true, credits: [] };
  const api = fakeOrderApi({ CustomerCredits: { data: { currentCustomer: customer } } });
  const { result, rerender } = renderHook(() => useCustomerCredit({ shouldRefetchOnFocus: true }), {
    wrapper: ApiClientProvider,
  });
  await waitFor(() => expect(result.current).toMatchObject({ availableCredit: 500, isLoadingCredits: false }));

  for (const isFocused of [false, true]) {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    rerender();
  }
  await waitFor(() => expect(api.names()).toHaveLength(2));

  jest.mocked(useIsLoggedIn).mockReturnValue(false);
  rerender();
  result.current.refetchCredits();
  expect(result.current).toMatchObject({ availableCredit: 0, useCredit: false, credits: [], isLoadingCredits: false });
  expect(api.names()).toHaveLength(2);
});
