import { act, renderHook } from '@testing-library/react';

import { storage } from '@/device/storage/storage';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import { TelemetryProvider } from '@/domain/telemetry/TelemetryProvider';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useCustomerData } from './useCustomerData';
import { useCustomerTelemetry } from './useCustomerTelemetry';

jest.mock('./useCustomerData', () => ({ useCustomerData: jest.fn() }));
jest.mock('@/domain/session/useIsLoggedIn', () => ({ useIsLoggedIn: jest.fn() }));
jest.mock('@/domain/session/useIsLoggingIn', () => ({ useIsLoggingIn: jest.fn() }));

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
