import { findPosition } from '@/device/findPosition';
import { locationPermission } from '@/device/permissions/locationPermission';
import { settleWithin } from '@/services/outside/requests';

import type { Position } from '../Position';

/** A device without GPS reception may search forever, while the guest waits. */
const PATIENCE_MS = 10_000;

/** Reads the device's position. Fails without permission, or when the device doesn't know its position. */
export async function readCurrentPosition({ mayAsk }: { mayAsk: boolean }): Promise<Position> {
  if (!locationPermission.isAvailable) throw new Error('The device has no location');
  let { status, canAskAgain } = await locationPermission.read();
  // Android says "denied" after one refusal, and when a grant for one visit has ended, but would ask once more.
  if (status !== 'granted' && canAskAgain && mayAsk) ({ status } = await locationPermission.request());
  if (status !== 'granted') throw new Error('The location is not permitted');

  const found = await settleWithin(PATIENCE_MS, findPosition({ mayAsk }));
  if (!found) throw new Error('The device has not found its position');
  const { latitude, longitude } = found.coords;
  return { latitude, longitude };
}
