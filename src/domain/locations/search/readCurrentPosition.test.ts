import { getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

import { locationPermission } from '@/device/permissions/locationPermission';

import { readCurrentPosition } from './readCurrentPosition';

jest.mock('expo-location');
jest.mock('@/device/permissions/locationPermission', () => ({
  locationPermission: { isAvailable: true, read: jest.fn(), request: jest.fn() },
}));

const coords = { latitude: 40.7, longitude: -74 };

it.each([
  ['tells it when it may', 'granted', false, coords],
  ['asks for the permission when it may ask', 'undetermined', true, coords],
  ['does not ask without being allowed to', 'undetermined', false, undefined],
  ['never asks again', 'denied', true, undefined],
])('%s', async (_, status, mayAsk, expected) => {
  jest.mocked(locationPermission.read).mockResolvedValue({ status, canAskAgain: true } as never);
  jest.mocked(locationPermission.request).mockResolvedValue({ status: 'granted', canAskAgain: false });
  jest.mocked(getCurrentPositionAsync).mockResolvedValue({ coords } as never);
  expect(await readCurrentPosition({ mayAsk }).catch(() => undefined)).toEqual(expected);
});

it('gives up when the device looks for too long', async () => {
  jest.useFakeTimers();
  jest.mocked(locationPermission.read).mockResolvedValue({ status: 'granted', canAskAgain: true });
  jest.mocked(getLastKnownPositionAsync).mockResolvedValue(null);
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => {}));
  const position = expect(readCurrentPosition({ mayAsk: false })).rejects.toThrow('not found in time');
  await jest.advanceTimersByTimeAsync(10_000);
  await position;
  jest.useRealTimers();
});
