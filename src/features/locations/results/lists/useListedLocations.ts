import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationSearchActorRef, LocationSearchSnapshot } from '@/domain/locations/machine/locationSearchMachine';

import { getListedLocations } from './getListedLocations';
import type { ResultsVariation } from './ResultsVariation';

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
