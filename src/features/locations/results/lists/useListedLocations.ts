import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';

import type { LocationSearchViewProps } from '../../LocationSearchViewProps';

export interface LocationResultsListsProps extends LocationSearchViewProps {
  variation: ResultsVariation;
}

/** The results of a search, or what is shown until there is one. */
export type ResultsVariation = 'standard' | 'recent-and-nearby';

const pickLocations = ({ context }: LocationSearchSnapshot) => ({
  locationSearchType: context.locationSearchType,
  recentLocations: context.recentLocations,
  nearbyLocations: context.nearbyLocations,
  locations: context.locations,
  deliveryLocation: context.deliveryLocation,
});

/** The locations that the lists show. They change with the results, not with every move of the map. */
export function useListedLocations(search: LocationSearchActorRef, variation: ResultsVariation) {
  return getListedLocations(useSelector(search, pickLocations, shallowEqual), variation);
}

type Found = Pick<
  LocationSearchContext,
  'locationSearchType' | 'recentLocations' | 'nearbyLocations' | 'locations' | 'deliveryLocation'
>;

interface ListedLocations {
  /** Of any channel. */
  recent: readonly LocationResult[];
  /** Of the channel: found by the search or, until there is one, near the customer. */
  found: readonly LocationResult[];
}

const none: readonly LocationResult[] = [];

function getListedLocations(
  { locationSearchType, recentLocations, nearbyLocations, locations, deliveryLocation }: Found,
  variation: ResultsVariation,
): ListedLocations {
  const isStandard = variation === 'standard';
  const recent = isStandard ? none : recentLocations;
  if (locationSearchType === 'delivery') {
    return { recent, found: isStandard && deliveryLocation ? [deliveryLocation] : none };
  }
  const lists = isStandard ? locations : nearbyLocations;
  return { recent, found: lists?.[locationSearchType === 'outpost' ? 'outpost' : 'pickup'] ?? none };
}

export function useIsLoadingList({ variation, ...props }: LocationResultsListsProps): boolean {
  const { isLoadingLocations, isLoadingRecentAndNearbyLocations } = useLocationSearchFlags(props);
  return variation === 'standard' ? isLoadingLocations : isLoadingRecentAndNearbyLocations;
}
