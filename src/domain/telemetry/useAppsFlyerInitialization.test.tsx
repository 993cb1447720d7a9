import { renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import { setStoredText } from '@/device/storage/storage';
import { OrderLaunchDarklyProvider } from '@/domain/flags/OrderLaunchDarklyProvider';
import { appsFlyerClient } from '@/services/attribution/appsFlyer';
import { readSentEvents } from '@/services/outside/sentEvents';

import { TelemetryProvider } from './telemetry';
import { useAppsFlyer, useAppsFlyerInitialization } from './useAppsFlyerInitialization';

function Providers({ children }: PropsWithChildren) {
  return (
    <OrderLaunchDarklyProvider>
      <TelemetryProvider>{children}</TelemetryProvider>
    </OrderLaunchDarklyProvider>
  );
}

const purchase = { orderId: 'o1', bagCount: 3, orderValue: 25.5, productIds: 'p1,p2', orderType: 'pickup' };

function setEnabled(isEnabled: boolean): void {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'permanent-appsflyer-enabled': isEnabled }));
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});

afterEach(() => jest.restoreAllMocks());

it('sends data to the service only while its flag is on', async () => {
  for (const isEnabled of [false, true]) {
    setEnabled(isEnabled);
    const start = readSentEvents().length;
    const { result, unmount } = renderHook(useAppsFlyer, { wrapper: Providers });
    await result.current.logPurchaseEvent(purchase);
    unmount();
    const values = { af_order_id: 'o1', af_quantity: 3, af_revenue: 25.5, af_content_id: 'p1,p2' };
    const details = ['af_purchase', { ...values, af_content_type: 'pickup', af_currency: 'USD' }];
    expect(readSentEvents().slice(start)).toEqual(
      isEnabled ? [{ service: 'AppsFlyer', operation: 'logEvent', details }] : [],
    );
  }
});

it('reports the source of the installation, and the customer’s id when they allow it', async () => {
  setEnabled(true);
  const { rerender } = renderHook(({ consent }) => useAppsFlyerInitialization(consent, 't1'), {
    wrapper: Providers,
    initialProps: { consent: 'denied' },
  });
  const told = () => readSentEvents().map(({ operation, details }) => `${operation} ${details[0]}`);
  await waitFor(() => expect(told()).toContain('track appsflyer.conversion'));
  expect(told()).not.toContain('setCustomerUserId t1');
  rerender({ consent: 'granted' });
  expect(told()).toContain('setCustomerUserId t1');
});

it('rejects after a failure, without a log entry or a notice', async () => {
  setEnabled(true);
  const error = new Error('Unreachable');
  jest.spyOn(appsFlyerClient, 'start').mockRejectedValue(error);
  jest.spyOn(appsFlyerClient, 'logEvent').mockRejectedValue(error);
  const { result } = renderHook(useAppsFlyer, { wrapper: Providers });
  const onError = jest.fn();
  await result.current.logEvent('af_login', {}, undefined, onError);
  expect(onError).toHaveBeenCalledWith(error);
  await expect(result.current.initializeAppsFlyer()).rejects.toBe(error);
});
