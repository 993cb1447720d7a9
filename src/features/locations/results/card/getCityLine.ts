import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { LocationResult } from '@/domain/locations/LocationResult';

/** "New York, NY 10013", or nothing when a part of it is not known. The address of a delivery ends with it already. */
export function getCityLine({ isDelivery, city, state, zipCode }: LocationResult): string | undefined {
  return !isDelivery && city && state && zipCode ? formatGoogleAddress({ city, state, zipCode }) : undefined;
}
