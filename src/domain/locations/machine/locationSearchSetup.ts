import { assign, setup } from 'xstate';

import type { AddressDetails, DeliveryAddress, LocationResult } from '../LocationResult';
import type { Position, SearchArea } from '../Position';
import type { NearbyLocations, RecentAndNearbyLocations } from '../search/getRecentAndNearbyLocations';
import { LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS } from './constants';
import type { LocationSearchContext, LocationSearchInput } from './LocationSearchContext';
import { type AddressFailure, locationSearchActors } from './locationSearchActors';

interface Opening {
  /** The control that the customer pressed, for telemetry. */
  entryPoint?: string;
}

/** All events that a view can send to the search. */
export type LocationSearchEvent =
  | {
      type:
        | 'SET_LOCATION_SEARCH_TYPE_PICKUP'
        | 'SET_LOCATION_SEARCH_TYPE_DELIVERY'
        | 'SET_LOCATION_SEARCH_TYPE_OUTPOST';
    }
  | { type: 'SEARCH_FOR_PREDICTIONS'; searchString: string }
  | { type: 'SELECT_PREDICTION'; placeId: string; shouldUseRadar?: boolean }
  | { type: 'SHOW_RECENT_AND_NEARBY_LOCATIONS' }
  /** The network may be back: what has failed before is asked once more. */
  | { type: 'TRY_AGAIN' }
  | { type: 'SET_SEARCH_AREA'; searchArea: SearchArea }
  | { type: 'SEARCH_BY_AREA' | 'SEARCH_BY_CURRENT_POSITION' }
  | { type: 'SET_FOCUSED_PIN_ID' | 'SET_FOCUSED_CARD_ID'; id?: string }
  | ({
      type: 'NAVIGATE_TO_LOCATION' | 'NAVIGATE_TO_RECENT_PICKUP_LOCATION' | 'NAVIGATE_TO_RECENT_OUTPOST_LOCATION';
      restaurantSlug: string;
    } & Opening)
  | ({ type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION'; addressId: string } & Opening)
  | ({ type: 'NAVIGATE_TO_DELIVERY_LOCATION' } & Opening)
  | { type: 'LOCATION_WARNING_CONFIRM' | 'LOCATION_WARNING_CANCEL' }
  | { type: 'SET_DELIVERY_SEARCH_STRING'; searchString: string }
  | { type: 'SET_DELIVERY_PREDICTION_PLACE_ID'; placeId: string; placeAddress?: string }
  | { type: 'SET_DELIVERY_PREDICTION_DETAILS'; predictedAddress: DeliveryAddress }
  | { type: 'SET_DELIVERY_CUSTOMER_ADDRESS'; addressDetails: AddressDetails }
  | { type: 'SUBMIT_DELIVERY_ADDRESS_FORM'; address: LocationResult }
  | { type: 'CANCEL_DELIVERY_ADDRESS_FORM' };

/** The screen replaces these actions. */
const ofScreen = () => {};

/** The search's actions, guards and actors. The screen adds navigation, telemetry and notices. */
export const locationSearchSetup = setup({
  types: {
    context: {} as LocationSearchContext,
    events: {} as LocationSearchEvent,
    input: {} as LocationSearchInput,
    tags: {} as
      | 'loadingLocations'
      | 'loadingRecentAndNearbyLocations'
      | 'loadingDeliveryPredictions'
      | 'resolvingAddress'
      | 'addingAddress',
  },
  actors: locationSearchActors,
  delays: { pauseInTyping: LOCATION_SEARCH_MACHINE_DEBOUNCE_DELAY_MS, patience: 4000 },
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
    onAddDeliveryAddressIdError: (_, _params: { reason: AddressFailure['reason'] }) => {},

    /** When the position can't be read again, the known one stays. */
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
    chooseChannel: assign({ locationSearchType: ({ context }) => context.locationSearchType ?? 'pickup' }),
    /** Suggestions cover what was found before them. */
    clearPredictions: assign({ predictions: [], predictionLocations: undefined, predictionsSearchQuery: '' }),
  },
});

type Choice = { restaurantSlug: string };

/** Finds the chosen restaurant or outpost among the results and among the matches by name. */
export function getActiveLocation(
  { locations, predictionLocations }: Pick<LocationSearchContext, 'locations' | 'predictionLocations'>,
  { restaurantSlug }: Choice,
): LocationResult | undefined {
  return [
    ...(locations?.pickup ?? []),
    ...(predictionLocations?.pickup ?? []),
    ...(predictionLocations?.outpost ?? []),
    ...(locations?.outpost ?? []),
  ].find((location) => !location.addressId && location.restaurantSlug === restaurantSlug);
}

/**
 * Finds the chosen restaurant or outpost among those of recent orders and those nearby. It may be in both lists. Then
 * the nearby one counts, because only that has the warnings.
 */
export function getActiveRecentLocation(
  { recentLocations, nearbyLocations }: Pick<LocationSearchContext, 'recentLocations' | 'nearbyLocations'>,
  { restaurantSlug }: Choice,
): LocationResult | undefined {
  return [...(nearbyLocations?.pickup ?? []), ...(nearbyLocations?.outpost ?? []), ...recentLocations].find(
    (location) => !location.isDelivery && location.restaurantSlug === restaurantSlug,
  );
}

/** Finds the chosen delivery address among those of recent orders. */
export function getActiveRecentDeliveryLocation(
  { recentLocations }: Pick<LocationSearchContext, 'recentLocations'>,
  { addressId }: { addressId: string },
): LocationResult | undefined {
  return recentLocations.find((location) => location.addressId === addressId);
}

/** Finds the location that a view wants to open. */
function findChosenLocation(context: LocationSearchContext, event: LocationSearchEvent): LocationResult | undefined {
  switch (event.type) {
    case 'NAVIGATE_TO_LOCATION':
      return getActiveLocation(context, event);
    case 'NAVIGATE_TO_RECENT_PICKUP_LOCATION':
    case 'NAVIGATE_TO_RECENT_OUTPOST_LOCATION':
      return getActiveRecentLocation(context, event);
    case 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION':
      return getActiveRecentDeliveryLocation(context, event);
    default:
      return undefined;
  }
}
