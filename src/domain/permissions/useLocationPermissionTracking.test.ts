/*
 * Checks that the hook reports the location permission again whenever the signed-in customer
 * changes, and that it stays silent when the device can't be read. The count of reports runs
 * through the whole test.
 */
import { act, renderHook } from '@testing-library/react';

import { locationPermission } from '@/device/permissions/locationPermission';
import { TelemetryProvider, useTelemetry } from '@/domain/telemetry/telemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useLocationPermissionTracking } from './useLocationPermissionTracking';

jest.mock('@/device/permissions/locationPermission', () => ({ locationPermission: { read: jest.fn() } }));

/**
 * Runs the tracking beside `useTelemetry` under one provider, so that `identify` changes the very
 * user the tracking depends on.
 */
function useApp() {
  useLocationPermissionTracking();
  return useTelemetry();
}

/**
 * The Datadog action has another title and isn't counted, so one read adds one.
 */
const countReports = () => readSentEvents().filter(({ details }) => details[0] === 'location.permission_result').length;

it('reports the permission for each customer, where the device tells', async () => {
  const read = jest.mocked(locationPermission.read).mockResolvedValue({ status: 'granted', canAskAgain: true });
  const { result } = renderHook(useApp, { wrapper: TelemetryProvider });
  await act(async () => {});
  expect(countReports()).toBe(1);
  expect(readSentEvents()).toContainEqual(
    expect.objectContaining({ service: 'Datadog', details: ['[Location] Permission Result', { status: 'granted' }] }),
  );

  await act(async () => result.current.identify({ id: 'c1' }));
  expect(countReports()).toBe(2);

  // The new customer causes another read, but its failure adds no report.
  read.mockRejectedValue(new Error('Gone'));
  await act(async () => result.current.identify({ id: 'c2' }));
  expect(countReports()).toBe(2);
});
