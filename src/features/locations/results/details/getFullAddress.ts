import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { LocationResult } from '@/domain/locations/LocationResult';

type Address = Pick<LocationResult, 'isDelivery' | 'address' | 'city' | 'state' | 'zipCode'>;

/** In one line, for other apps: a restaurant's street alone could be one in any town. */
export function getFullAddress({ isDelivery, address, city, state, zipCode }: Address): string {
  return isDelivery ? address : formatGoogleAddress({ street: address, city, state, zipCode });
}
