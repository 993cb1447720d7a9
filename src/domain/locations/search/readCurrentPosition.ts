import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

import { locationPermission } from '@/device/permissions/locationPermission';

import type { Position } from '../Position';

/** A device without a view of the sky may look for ever, while the search waits. */
const PATIENCE_MS = 10_000;

/** Nobody comes far in a minute, and to look anew takes seconds. */
const FRESH_MS = 60_000;

async function findPosition() {
  return (
    (await getLastKnownPositionAsync({ maxAge: FRESH_MS })) ?? getCurrentPositionAsync({ accuracy: Accuracy.Balanced })
  );
}

/** Where the device is. Fails when it may not say, or doesn't know. */
export async function readCurrentPosition({ mayAsk }: { mayAsk: boolean }): Promise<Position> {
  if (!locationPermission.isAvailable) throw new Error('The device has no location');
  let { status } = await locationPermission.read();
  if (status === 'undetermined' && mayAsk) ({ status } = await locationPermission.request());
  if (status !== 'granted') throw new Error('The location is not permitted');

  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('The location was not found in time')), PATIENCE_MS);
  });
  try {
    const { coords } = await Promise.race([findPosition(), tooLate]);
    return { latitude: coords.latitude, longitude: coords.longitude };
  } finally {
    clearTimeout(timer);
  }
}
