import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';

import { getCardActivity, type InteractedLocation, useLocationResultsFeeDisclosure } from './LocationResultsCard';

/** The results of a search, or what is shown until there is one. */
export type ResultsVariation = 'standard' | 'recent-and-nearby';

export interface LocationResultsListsProps extends InteractedLocation {
  locationSearchActorRef: LocationSearchActorRef;
  variation: ResultsVariation;
}

/** The locations that a list shows, and what the card of each needs. A press opens its menu. */
export function useLocationCards({
  locationSearchActorRef,
  variation,
  ...interactedLocation
}: LocationResultsListsProps) {
  const search = { locationSearchActorRef };
  const flags = useLocationSearchFlags(search);
  const helpers = useLocationSearchHelpers(search);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();
  // They change with the results, not with every move of the map.
  const context = useSelector(locationSearchActorRef, pickLocations, shallowEqual);
  const isResult = variation === 'standard';

  const open = (location: LocationResult, options: { entryPoint: string }) => {
    if (!isResult) helpers.navigateToRecentOrNearbyLocation({ location, options });
    else if (location.isDelivery) helpers.navigateToSelectedDeliveryLocation(location, options);
    else helpers.navigateToSelectedLocation(location, options);
  };

  return {
    ...getListedLocations(context, variation),
    channel: context.locationSearchType,
    focusedId: context.focusedLocationId,
    isLoading: isResult ? flags.isLoadingLocations : flags.isLoadingRecentAndNearbyLocations,
    getCardProps: (location: LocationResult) => ({
      ...search,
      ...getCardActivity(location, interactedLocation),
      location,
      feeDisclosure: getFeeDisclosure(location),
      // Whether a past delivery's restaurant is open now is not known.
      withoutOrderNowBtn: !isResult,
      onPress: open,
    }),
  };
}

const pickLocations = ({ context }: LocationSearchSnapshot) => ({
  locationSearchType: context.locationSearchType,
  recentLocations: context.recentLocations,
  nearbyLocations: context.nearbyLocations,
  locations: context.locations,
  deliveryLocation: context.deliveryLocation,
  focusedLocationId: context.focusedLocationId,
});

export const noLocations: readonly LocationResult[] = [];

interface ListedLocations {
  /** Of any channel. */
  recent: readonly LocationResult[];
  /** Of the channel: found by the search or, until there is one, near the customer. */
  found: readonly LocationResult[];
}

function getListedLocations(
  {
    locationSearchType,
    recentLocations,
    nearbyLocations,
    locations,
    deliveryLocation,
  }: ReturnType<typeof pickLocations>,
  variation: ResultsVariation,
): ListedLocations {
  const isStandard = variation === 'standard';
  const recent = isStandard ? noLocations : recentLocations;
  if (locationSearchType === 'delivery') {
    return { recent, found: isStandard && deliveryLocation ? [deliveryLocation] : noLocations };
  }
  const lists = isStandard ? locations : nearbyLocations;
  return { recent, found: lists?.[locationSearchType === 'outpost' ? 'outpost' : 'pickup'] ?? noLocations };
}
