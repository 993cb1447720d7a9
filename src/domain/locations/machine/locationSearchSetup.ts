import { assign, setup } from 'xstate';

import type { Position } from '../Position';
import { findChosenLocation } from '../rules/findChosenLocation';
import type { NearbyLocations, RecentAndNearbyLocations } from '../search/getRecentAndNearbyLocations';
import { LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS } from './constants';
import type { LocationSearchContext, LocationSearchInput } from './LocationSearchContext';
import type { LocationSearchEvent } from './LocationSearchEvent';
import { locationSearchActors } from './locationSearchActors';

/** For the screen to replace. */
const ofScreen = () => {};

/** What the search is made of. The screen that runs it brings navigation, telemetry, notices and the signed-in test. */
export const locationSearchSetup = setup({
  types: {
    context: {} as LocationSearchContext,
    events: {} as LocationSearchEvent,
    input: {} as LocationSearchInput,
    tags: {} as
      | 'loadingLocations'
      | 'loadingRecentAndNearbyLocations'
      | 'loadingDeliveryPredictions'
      | 'resolvingAddress',
  },
  actors: locationSearchActors,
  delays: { pauseInTyping: LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS },
  guards: {
    checkIfSignedIn: () => false,
    checkIfLocationIsKnown: ({ context, event }) => Boolean(findChosenLocation(context, event)),
    checkIfShouldShowDeliveryAddressForm: ({ context }) => !context.deliveryLocation?.addressId,
  },
  actions: {
    navigateToLocation: ofScreen,
    navigateToDeliveryLocation: ofScreen,
    onUserLocationChanged: ofScreen,
    onCurrentPositionChanged: (_, _params: { currentPositionCoordinates?: Position }) => {},
    onLocationTypeChangeEvent: ofScreen,
    onNavigateToLocationEvent: ofScreen,
    onNavigateToDeliveryLocationEvent: ofScreen,
    onLocationWarningConfirmEvent: ofScreen,
    onSearchByAreaEvent: ofScreen,
    onSearchByDeliveryPlaceIdEvent: ofScreen,
    onFocusedPinIdChangeEvent: ofScreen,
    onSearchForPredictions: ofScreen,
    onSearchPredictionsAndRestaurantsError: ofScreen,
    onSearchByDeliveryPlaceIdError: ofScreen,
    onSearchByCurrentPositionError: ofScreen,
    onSearchByAreaError: ofScreen,
    onCheckForLocationWarningError: ofScreen,
    onSearchDeliveryAddressesError: ofScreen,
    onAddDeliveryAddressIdError: ofScreen,

    /** A position that was known stays so when it can't be read again. */
    takeLocations: assign(({ context }, found: NearbyLocations & Partial<RecentAndNearbyLocations>) => ({
      ...found,
      currentPosition: found.currentPosition ?? context.currentPosition,
    })),
    setActiveLocation: assign(({ context, event }) => ({
      activeLocation: findChosenLocation(context, event),
      entryPoint: 'entryPoint' in event ? event.entryPoint : undefined,
    })),
    setDeliveryLocation: assign(({ context, event }) => ({
      deliveryLocation: findChosenLocation(context, event),
      entryPoint: 'entryPoint' in event ? event.entryPoint : undefined,
    })),
    /** Suggestions cover what was found before them. */
    clearPredictions: assign({ predictions: [], predictionLocations: undefined, predictionsSearchQuery: '' }),
  },
});
