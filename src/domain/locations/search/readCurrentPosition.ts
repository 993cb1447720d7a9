import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';

import { locationPermission } from '@/device/permissions/locationPermission';

import type { Position } from '../Position';

/** A device without GPS reception may search forever, while the guest waits. */
const PATIENCE_MS = 10_000;

/** A position of the last minute is used again, because a new one takes seconds. */
const FRESH_MS = 60_000;

async function findPosition() {
  return (
    (await getLastKnownPositionAsync({ maxAge: FRESH_MS })) ?? getCurrentPositionAsync({ accuracy: Accuracy.Balanced })
  );
}

/** Reads the device's position. Fails without permission, or when the device doesn't know its position. */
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
