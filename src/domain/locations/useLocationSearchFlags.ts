import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationLists } from './LocationResult';
import type { LocationSearchContext } from './machine/LocationSearchContext';
import type { LocationSearchActorRef, LocationSearchSnapshot } from './machine/locationSearchMachine';

export function useLocationSearchFlags({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) {
  return useSelector(locationSearchActorRef, getLocationSearchFlags, shallowEqual);
}

function checkIfAnyRecentOrNearby(context: LocationSearchContext): boolean {
  const { recentLocations, nearbyLocations, locationSearchType } = context;
  const nearby = nearbyLocations?.[locationSearchType === 'outpost' ? 'outpost' : 'pickup'] ?? [];
  return recentLocations.length + nearby.length > 0;
}

/** Derives the values that the views need from the search's state. */
export function getLocationSearchFlags(state: LocationSearchSnapshot) {
  const { context } = state;
  const isDelivery = context.locationSearchType === 'delivery';
  const isLoadingLocations = state.hasTag('loadingLocations');
  // When the places are looked up once more, the known ones stay in view.
  const isLoadingRecentAndNearbyLocations =
    state.hasTag('loadingRecentAndNearbyLocations') && !checkIfAnyRecentOrNearby(context);
  const isAddingAddress = state.matches({ delivery: 'addingAddress' });
  return {
    isLoadingLocations,
    isLoadingRecentAndNearbyLocations,
    isLoadingPredictions: state.hasTag('loadingDeliveryPredictions'),
    /** Whether the search for a typed text has failed. That is not the same as no results. */
    hasFailedToLoadPredictions: state.matches(
      isDelivery ? { delivery: { searching: 'unanswered' } } : { search: { searchForPredictions: 'unanswered' } },
    ),
    isUsingSearchField: !isDelivery && state.matches({ search: 'searchForPredictions' }),
    /** Recent and nearby places are shown until the first search. Without any, the views show an invitation. */
    shouldRenderRecentAndNearbyLocations:
      !isDelivery &&
      !isLoadingLocations &&
      !context.locations &&
      (isLoadingRecentAndNearbyLocations || checkIfAnyRecentOrNearby(context)),
    isAddingAddress,
    shouldShowLocationWarning: state.matches({ opening: 'showingWarning' }),
    shouldRenderDeliveryAddressForm: isAddingAddress || state.matches({ delivery: 'completingAddress' }),
  };
}

/** The results to show; undefined before the first search. */
export function useLocationSearchVisibleLocations({
  locationSearchActorRef,
}: {
  locationSearchActorRef: LocationSearchActorRef;
}): LocationLists | undefined {
  return useSelector(locationSearchActorRef, ({ context }) => context.locations);
}
