/*
 * Connects the search's state machine to the app: flags, route, session and the last store become
 * its input, and its actions become navigation, telemetry and notices. The machine decides when
 * something happens; the functions here only carry it out. Values in the input count at the start,
 * while guards and actions follow the latest render. The caller gets what useMachine returns: the
 * state, the send function and the actor.
 */
import { useMachine } from '@xstate/react';
import { useLocalSearchParams } from 'expo-router';
import { useClient } from 'urql';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import type { OrderChannel } from '@/domain/store/OrderChannel';
import { useLastInteractedStore } from '@/domain/store/useLastInteractedStore';

import type { LocationSearchContext } from './machine/LocationSearchContext';
import { locationSearchMachine } from './machine/locationSearchMachine';
import { getBaseLocationRadiusConfig } from './rules/getBaseLocationRadiusConfig';
import { useLocationSearchNavigation } from './useLocationSearchNavigation';
import { useLocationSearchNotices } from './useLocationSearchNotices';
import { useLocationSearchTelemetry } from './useLocationSearchTelemetry';

/**
 * What a screen can change about the search. The two functions are looked up when the machine
 * navigates, and the permission setting is part of the input, so it counts only at the start.
 */
export interface LocationSearchOptions {
  /** In place of opening the menu of a chosen restaurant or outpost. */
  navigateToLocation?: (context: LocationSearchContext) => void;
  /** The same for a delivery address. */
  navigateToDeliveryLocation?: (context: LocationSearchContext) => void;
  /** Whether the search may ask for the location permission as it opens. */
  shouldRequestLocationPermission?: boolean;
}

/**
 * The type admits undefined so that includes accepts a route parameter that is absent.
 */
const channels: readonly (OrderChannel | undefined)[] = ['pickup', 'delivery', 'outpost'];

/** Runs a search for as long as its screen is there. It begins with the channel of the route. */
export function useInitLocationSearchMachine(options: LocationSearchOptions = {}) {
  const client = useClient();
  const isLoggedIn = useIsLoggedIn();
  // The type is only a claim, because a link can carry any text here. The input below checks it
  // against the channels.
  const { orderChannel } = useLocalSearchParams<{ orderChannel?: OrderChannel }>();
  const lastInteractedStoreAddressId = useLastInteractedStore()?.addressId ?? undefined;
  const shouldUseRadarForPickup = useFeatureFlag('dezo-4731-radar-pickup-autocomplete');
  const shouldUseRadarForDelivery = useFeatureFlag('dezo-4823-enable-radar-delivery-address-predictions');
  const radiusConfig = useFeatureFlag('DEZO-4859-base-location-radius-config');

  const navigation = useLocationSearchNavigation();
  const telemetry = useLocationSearchTelemetry();
  const { showNotice, removeNotice } = useLocationSearchNotices();

  // Makes a variant of the machine on each render, with closures over the current values. The hook
  // keeps the running actor and gives it the newest implementations, so signing in during a search
  // changes the guard without a restart.
  const machine = locationSearchMachine.provide({
    guards: { checkIfSignedIn: () => isLoggedIn },
    actions: {
      navigateToLocation: ({ context }) => (options.navigateToLocation ?? navigation.navigateToLocation)(context),
      navigateToDeliveryLocation: ({ context }) =>
        (options.navigateToDeliveryLocation ?? navigation.navigateToDeliveryLocation)(context),

      // Takes the position from the context, whereas the next action takes it from its parameters.
      // Without a position, neither tracks anything.
      onUserLocationChanged({ context: { currentPosition } }) {
        if (currentPosition) telemetry.trackUserGeolocation({ coords: currentPosition });
      },
      onCurrentPositionChanged(_, { currentPositionCoordinates }) {
        if (currentPositionCoordinates) telemetry.trackUserGeolocation({ coords: currentPositionCoordinates });
      },
      // Writing the channel to the route changes orderChannel in a later render. That doesn't
      // restart the search, since its input has been read by then.
      onLocationTypeChangeEvent({ context }) {
        telemetry.trackLocationSearchType(context);
        navigation.setOrderChannelParams(context.locationSearchType);
      },
      onNavigateToLocationEvent: ({ context }) => telemetry.trackNavigateToLocationMenu(context, context.entryPoint),
      onNavigateToDeliveryLocationEvent: ({ context }) =>
        telemetry.trackNavigateToDeliveryLocationMenu(context, context.entryPoint),
      // The entry point is fixed here: the press that opens the menu is the one in the warning,
      // whatever control led to it.
      onLocationWarningConfirmEvent: ({ context }) =>
        telemetry.trackNavigateToLocationMenu(context, 'location-warning'),
      onSearchByAreaEvent: ({ context }) => telemetry.trackLocationSearchByArea(context),
      onSearchByDeliveryPlaceIdEvent: ({ context }) => telemetry.trackLocationSearchByDeliveryPlaceID(context),
      onFocusedPinIdChangeEvent: ({ context }) => telemetry.trackFocusedLocationPinId(context),
      onSearchForPredictions() {
        telemetry.trackSearchForPredictionsAndRestaurants();
        // It spoke of the text before.
        removeNotice('predictions-and-restaurants-error');
      },

      // This failure and the next are tracked as well as shown. The failures after them only show
      // a notice.
      onSearchPredictionsAndRestaurantsError() {
        telemetry.trackSearchPredictionsAndRestaurantsError();
        showNotice('predictions-and-restaurants-error');
      },
      onSearchByDeliveryPlaceIdError() {
        telemetry.trackSearchByDeliveryPlaceIdError();
        showNotice('search-by-delivery-place-id-error');
      },
      onSearchByCurrentPositionError: () => showNotice('search-by-current-position-error'),
      onSearchByAreaError: () => showNotice('search-by-area-error'),
      onCheckForLocationWarningError: () => showNotice('check-for-location-warning-error'),
      onSearchDeliveryAddressesError: () => showNotice('search-delivery-addresses-error'),
      onAddDeliveryAddressIdError: () => showNotice('add-delivery-address-error'),
    },
  });

  // The input is read once, when the actor is created. A flag that changes later has no effect on
  // a running search. An unknown channel, such as 'catering', becomes undefined, which leaves the
  // choice to the machine.
  return useMachine(machine, {
    input: {
      client,
      lastInteractedStoreAddressId,
      shouldRequestLocationPermission: options.shouldRequestLocationPermission,
      shouldUseRadarForPickup,
      shouldUseRadarForDelivery,
      locationSearchType: channels.includes(orderChannel) ? orderChannel : undefined,
      baseLocationRadiusConfig: getBaseLocationRadiusConfig(radiusConfig),
    },
  });
}
