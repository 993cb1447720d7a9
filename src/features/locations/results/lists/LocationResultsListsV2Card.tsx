/*
 * Connects a listed card to the search: it works out the card's activity and decides where a press
 * leads. The variation of the list settles both the route and whether the card has an order
 * button.
 */
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';

import type { InteractedLocation } from '../../LocationSearchViewProps';
import { getCardActivity } from '../card/cardFacts';
import { LocationResultsCard, type LocationResultsCardProps } from '../card/LocationResultsCard';
import type { ResultsVariation } from './useListedLocations';

/**
 * Leaves out the props that this component sets itself, so a list cannot pass them.
 */
type LocationResultsListsV2CardProps = InteractedLocation &
  Omit<LocationResultsCardProps, 'isLoading' | 'isDisabled' | 'withoutOrderNowBtn' | 'onPress'> & {
    variation: ResultsVariation;
  };

/** A listed location, whose menu a press opens. */
export function LocationResultsListsV2Card({
  variation,
  interactedLocationRestaurantSlug,
  interactedLocationDeliveryAddressId,
  ...card
}: LocationResultsListsV2CardProps) {
  const helpers = useLocationSearchHelpers(card);
  const isResult = variation === 'standard';

  // In a standard list, deliveries and restaurants each have their own way to the menu. In other
  // lists, both go through the one for recent or nearby locations.
  const open = (location: LocationResult, options: { entryPoint: string }) => {
    if (!isResult) helpers.navigateToRecentOrNearbyLocation({ location, options });
    else if (location.isDelivery) helpers.navigateToSelectedDeliveryLocation(location, options);
    else helpers.navigateToSelectedLocation(location, options);
  };

  return (
    <LocationResultsCard
      {...card}
      {...getCardActivity(card.location, { interactedLocationRestaurantSlug, interactedLocationDeliveryAddressId })}
      // Whether a past delivery's restaurant is open now is not known.
      withoutOrderNowBtn={!isResult}
      onPress={open}
    />
  );
}
