/*
 * Tests how the hook for the guest's position polls, survives a failed reading and pauses. The
 * reading and the telemetry are mocks, and fake timers let minutes pass at once.
 */
import { act, renderHook } from '@testing-library/react';

import { useTelemetry } from '@/domain/telemetry/telemetry';

import { readCurrentPosition } from './search/readCurrentPosition';
import { useUserLocation } from './useUserLocation';

// Jest lifts these calls above the imports, so the hook already gets the mocks.
jest.mock('./search/readCurrentPosition', () => ({ readCurrentPosition: jest.fn() }));
jest.mock('@/domain/telemetry/telemetry', () => ({ useTelemetry: jest.fn() }));

it('follows the guest, keeps the last position that was found, and reports each new one', async () => {
  jest.useFakeTimers();
  const setCustomerProperty = jest.fn();
  jest.mocked(useTelemetry).mockReturnValue({ setCustomerProperty } as never);
  jest
    .mocked(readCurrentPosition)
    .mockResolvedValueOnce({ latitude: 40, longitude: -74 })
    .mockRejectedValueOnce(new Error('Not found'))
    .mockResolvedValue({ latitude: 41, longitude: -74 });
  const { result, unmount } = renderHook(() => useUserLocation({ pollingInterval: 60_000 }));
  const latitudes: unknown[] = [];
  for (let minute = 0; minute < 3; minute += 1) {
    // The first round advances by 0 ms, which only lets the first reading settle; the others each
    // pass one interval.
    await act(() => jest.advanceTimersByTimeAsync(minute && 60_000));
    latitudes.push(result.current.geolocation?.latitude);
  }
  // The second reading fails, so 40 stays until the third brings 41.
  expect(latitudes).toEqual([40, 40, 41]);
  expect(setCustomerProperty.mock.calls.filter(([name]) => name === 'lat')).toEqual([
    ['lat', 40],
    ['lat', 41],
  ]);
  unmount();
  // Unmounting must clear the interval, or polling would go on.
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

it('does not read the position while it is paused', () => {
  jest.mocked(useTelemetry).mockReturnValue({ setCustomerProperty: jest.fn() } as never);
  // Calls from the test before would spoil the counts. The promise never settles, so no state
  // changes after the test.
  jest
    .mocked(readCurrentPosition)
    .mockClear()
    .mockReturnValue(new Promise(() => {}));
  const { rerender } = renderHook(useUserLocation, { initialProps: { pause: true } });
  expect(readCurrentPosition).not.toHaveBeenCalled();
  rerender({ pause: false });
  expect(readCurrentPosition).toHaveBeenCalledTimes(1);
});
