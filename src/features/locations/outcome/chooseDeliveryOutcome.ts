import type { LocationResult } from '@/domain/locations/LocationResult';
import { LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH } from '@/domain/locations/machine/constants';

interface DeliverySearch {
  text: string;
  savedAddressesCount: number;
  predictionsCount: number;
  deliveryLocation?: Pick<LocationResult, 'zipCode' | 'restaurantSlug' | 'isStreetIncomplete' | 'addressId'>;
  isLoadingLocations: boolean;
  isLoadingPredictions: boolean;
  /** Nobody knows then whether there is an address for the text. */
  hasFailedToLoadPredictions: boolean;
}

export type DeliveryOutcome =
  | 'saved-addresses'
  | 'predictions'
  | 'no-predictions'
  | 'start'
  | 'invalid-address'
  | 'no-store'
  /** Also an empty area, while the first suggestions are on their way. */
  | 'results';

/** What the search for a delivery address has come to. The first that applies counts. */
export function chooseDeliveryOutcome(search: DeliverySearch): DeliveryOutcome {
  const { deliveryLocation } = search;
  if (!search.isLoadingLocations && !deliveryLocation) {
    const isTyped = search.text.length >= LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH;
    const isAnswered = !search.isLoadingPredictions && !search.hasFailedToLoadPredictions;
    if (!isTyped && search.savedAddressesCount > 0) return 'saved-addresses';
    if (isTyped && search.predictionsCount > 0) return 'predictions';
    if (isAnswered) return isTyped ? 'no-predictions' : 'start';
  }
  // What the customer has saved before is known to be a door.
  const isDoor = deliveryLocation?.addressId || !deliveryLocation?.isStreetIncomplete;
  if (deliveryLocation && !(deliveryLocation.zipCode && isDoor)) return 'invalid-address';
  if (deliveryLocation && !deliveryLocation.restaurantSlug) return 'no-store';
  return 'results';
}
