import { getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

import { locationPermission } from '@/device/permissions/locationPermission';

import { readCurrentPosition } from './readCurrentPosition';

jest.mock('expo-location');
jest.mock('@/device/permissions/locationPermission', () => ({
  locationPermission: { isAvailable: true, read: jest.fn(), request: jest.fn() },
}));

const coords = { latitude: 40.7, longitude: -74 };

it.each([
  ['tells it when it may', 'granted', true, false, coords],
  ['asks for the permission when it may ask', 'undetermined', true, true, coords],
  ['does not ask without being allowed to', 'undetermined', true, false, undefined],
  ['asks again where the phone would', 'denied', true, true, coords],
  ['never asks again after a refusal for good', 'denied', false, true, undefined],
])('%s', async (_, status, canAskAgain, mayAsk, expected) => {
  jest.mocked(locationPermission.read).mockResolvedValue({ status, canAskAgain } as never);
  jest.mocked(locationPermission.request).mockResolvedValue({ status: 'granted', canAskAgain: false });
  jest.mocked(getCurrentPositionAsync).mockResolvedValue({ coords } as never);
  expect(await readCurrentPosition({ mayAsk }).catch(() => undefined)).toEqual(expected);
});

it('offers to switch the location on only when it may ask, and takes no old position', async () => {
  jest.mocked(locationPermission.read).mockResolvedValue({ status: 'granted', canAskAgain: true });
  for (const mayAsk of [true, false]) {
    await readCurrentPosition({ mayAsk });
    const options = { mayShowUserSettingsDialog: mayAsk, maximumAge: 60_000 };
    expect(getCurrentPositionAsync).toHaveBeenLastCalledWith(expect.objectContaining(options));
  }
});

it('gives up when the device looks for too long', async () => {
  jest.useFakeTimers();
  jest.mocked(locationPermission.read).mockResolvedValue({ status: 'granted', canAskAgain: true });
  jest.mocked(getLastKnownPositionAsync).mockResolvedValue(null);
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => {}));
  const position = expect(readCurrentPosition({ mayAsk: false })).rejects.toThrow('not found its position');
  await jest.advanceTimersByTimeAsync(10_000);
  await position;
  jest.useRealTimers();
});
