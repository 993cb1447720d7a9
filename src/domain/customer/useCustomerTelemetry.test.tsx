import { act, renderHook } from '@testing-library/react';

import { storage } from '@/device/storage/storage';
import { useIsLoggedIn, useIsLoggingIn } from '@/domain/session/authState';
import { TelemetryProvider, useTelemetry } from '@/domain/telemetry/telemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useCustomerData } from './customer';
import { useCustomerTelemetry } from './useCustomerTelemetry';

jest.mock('./customer', () => ({ ...jest.requireActual('./customer'), useCustomerData: jest.fn() }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
  useIsLoggingIn: jest.fn(),
}));

function mockSession(isLoggingIn: boolean, isLoggedIn: boolean, customer: object): void {
  jest.mocked(useIsLoggingIn).mockReturnValue(isLoggingIn);
  jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
  jest.mocked(useCustomerData).mockReturnValue({ customer, isFetchingCustomer: isLoggingIn, isCustomerLoaded: false });
}

it('reports each session of a guest or a customer, once it is clear whose it is', async () => {
  storage.clearAll();
  jest.useFakeTimers({ now: new Date('2026-03-04T12:00:00Z') });
  const readNews = () =>
    readSentEvents()
      .filter(({ operation, details }) => operation === 'setUser' || /^app\./.test(String(details[0])))
      .map(({ details }) => details);
  mockSession(true, false, {});
  const { result, rerender } = renderHook(
    () => {
      useCustomerTelemetry();
      return useTelemetry();
    },
    { wrapper: TelemetryProvider },
  );
  await act(() => result.current.initialize());
  expect(readNews()).toEqual([]);

  mockSession(false, false, {});
  rerender();
  const asGuest = [
    ['', false],
    ['app.first_open', { userId: '' }],
    ['app.session', { userId: '', lastSession: '' }],
  ];
  expect(readNews()).toEqual(asGuest);

  mockSession(false, true, {});
  rerender();
  expect(readNews()).toEqual(asGuest);
  mockSession(false, true, { id: '7', email: 'Ann@OSTREL.example' });
  rerender();
  rerender();
  expect(readNews()).toEqual([
    ...asGuest,
    ['7', true],
    ['app.session', { userId: '7', lastSession: '2026-03-04T12:00:00.000Z' }],
  ]);
  jest.useRealTimers();
});
