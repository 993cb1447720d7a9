import type { LocationResult } from '@/domain/locations/LocationResult';

import { getFullAddress } from './getFullAddress';

const RIDE_REQUEST_PAGE = 'https://m.uber.com/ul';

/** Asks for a ride from where the customer is. Nothing for a location whose place is not known. */
export function getRideRequestLink(location: LocationResult): string | undefined {
  const { address, lat, lng } = location;
  if (!address || lat === undefined || lng === undefined) return undefined;
  const query = [
    'action=setPickup',
    'client_id=ostrel',
    'pickup=my_location',
    `dropoff[formatted_address]=${encodeURIComponent(getFullAddress(location))}`,
    `dropoff[latitude]=${lat}`,
    `dropoff[longitude]=${lng}`,
  ];
  return `${RIDE_REQUEST_PAGE}?${query.join('&')}`;
}
