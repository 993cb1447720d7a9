import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationContent } from '@/domain/locations/useLocationContent';
import { theme } from '@/plinth/theme';

import type { InteractedLocation } from '../../LocationSearchViewProps';

/** Above and below what is on a card: on phones, and on wider screens. */
export const LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL = [theme.spacing[4], theme.spacing[3]] as const;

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

/** "New York, NY 10013", or nothing when a part of it is not known. The address of a delivery ends with it already. */
export function getCityLine({ isDelivery, city, state, zipCode }: LocationResult): string | undefined {
  return !isDelivery && city && state && zipCode ? formatGoogleAddress({ city, state, zipCode }) : undefined;
}

/** Tells what a location's prices differ by, if they do. One reading of the texts serves a whole list. */
export function useLocationResultsFeeDisclosure() {
  const { isFetchingContent, deliveryDisclosure, outpostDisclosure } = useLocationContent();
  return (location: LocationResult): string | undefined => {
    if (isFetchingContent) return undefined;
    if (location.isDelivery)
      return location.showDeliveryPriceDifferenciationDisclosure ? deliveryDisclosure : undefined;
    return location.isOutpost && location.outpostPriceDifferentiationEnabled ? outpostDisclosure : undefined;
  };
}
