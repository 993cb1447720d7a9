import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';

import { getCardActivity, type InteractedLocation, useLocationResultsFeeDisclosure } from './LocationResultsCard';

/** Either the results of a search, or the places that are shown before the first one. */
export type ResultsVariation = 'standard' | 'recent-and-nearby';

export interface LocationResultsListsProps extends InteractedLocation {
  locationSearchActorRef: LocationSearchActorRef;
  variation: ResultsVariation;
}

/** Gives the locations of a list, with the props of each card. A press on a card opens its menu. */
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
      // For a past delivery, the app doesn't know whether the restaurant is open now.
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
  /** The recent places of all channels. */
  recent: readonly LocationResult[];
  /** The current channel's places: the search's results or, before the first search, those near the customer. */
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
