import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { LocationResult } from '@/domain/locations/LocationResult';

/** "New York, NY 10013", or nothing when a part of it is not known. */
export function getCityLine({ city, state, zipCode }: LocationResult): string | undefined {
  return city && state && zipCode ? formatGoogleAddress({ city, state, zipCode }) : undefined;
}
