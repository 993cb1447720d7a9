import type { LocationResult } from '@/domain/locations/LocationResult';

import type { InteractedLocation } from '../../LocationSearchViewProps';

/** A chosen location can take a moment to open, such as while a bag moves there: its card is busy, the others wait. */
export function getCardActivity(
  { isDelivery, addressId, restaurantSlug }: LocationResult,
  { interactedLocationRestaurantSlug, interactedLocationDeliveryAddressId }: InteractedLocation,
) {
  const isAnyChosen = Boolean(interactedLocationRestaurantSlug || interactedLocationDeliveryAddressId);
  const isChosen = isDelivery
    ? addressId === interactedLocationDeliveryAddressId
    : restaurantSlug === interactedLocationRestaurantSlug;
  return { isLoading: isAnyChosen && isChosen, isDisabled: isAnyChosen && !isChosen };
}
