/*
 * Connects the search actor to LocationsMap in both directions. The context and flags are turned
 * into pins, an active pin and a region to frame; moves, presses and the map's buttons go back
 * through the search helpers. The map therefore shows a change only once the search has taken it
 * up. At the start, the nearby locations are drawn, later the visible results, and openPlace has
 * to make the same distinction.
 */
import { useSelector } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useCustomer } from '@/domain/customer/useCustomer';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { useLocationSearchVisibleLocations } from '@/domain/locations/useLocationSearchVisibleLocations';
import { getCustomerGeolocationPin } from '@/plinth/map-regions';
import { useResponsive } from '@/plinth/theme';
import type { CalloutPlace } from '@/services/maps/MapView';

import { generateMapPinsForLocations } from './generateMapPinsForLocations';
import { LocationsMap } from './LocationsMap';
import { useMapRegion } from './useMapRegion';

/** Buttons lie over the upper and the right edge; on a phone, the lists lie over the lower one. */
const EDGES = [
  { top: 100, right: 85, bottom: 220, left: 50 },
  { top: 110, right: 95 },
] as const;

/** What was found, on a map. What the customer does there becomes part of the search. */
export function LocationSearchMap({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // The map is mounted only while its screen has focus. Its own state is lost on leaving, whereas
  // the pins and the focused pin come back from the actor.
  const isFocused = useIsFocused();
  const { firstName } = useCustomer().customer;
  const search = { locationSearchActorRef };
  const { isLoadingLocations, shouldRenderRecentAndNearbyLocations: isAtStart } = useLocationSearchFlags(search);
  const visibleLocations = useLocationSearchVisibleLocations(search);
  const helpers = useLocationSearchHelpers(search);
  // Selects the whole context, so each new context object renders this component again, even if
  // none of the fields below has changed.
  const context = useSelector(locationSearchActorRef, (state) => state.context);
  const { locationSearchType, nearbyLocations, deliveryLocation, baseLocation, currentPosition, focusedPinId } =
    context;
  const isDelivery = locationSearchType === 'delivery';
  const searchedRegion = useMapRegion(locationSearchActorRef);

  const pins = generateMapPinsForLocations({
    locationSearchType,
    locations: isAtStart ? nearbyLocations : visibleLocations,
    deliveryLocation,
    selectedPredictionLocation: baseLocation,
  });
  // The customer's own pin is built apart from the locations and gets the focused id too, so it
  // can be the selected one. A missing or empty first name is replaced by "You".
  const customerPin = getCustomerGeolocationPin({
    geolocation: currentPosition,
    customerName: firstName || formatMessage({ id: 'XunC6b', defaultMessage: 'You' }),
    selectedPin: focusedPinId,
  });

  // At the start, the callout's id is traded for the full nearby location, which that helper
  // needs; an id that is no longer in the lists does nothing. Afterwards, a place without a slug
  // is ignored.
  const openPlace = ({ restaurantId, restaurantSlug }: CalloutPlace) => {
    const options = { entryPoint: 'pin' };
    if (isAtStart) {
      // Either list may be missing before nearby locations have loaded; an empty array then stands
      // in, as spreading undefined into an array would throw.
      const nearby = [...(nearbyLocations?.pickup ?? []), ...(nearbyLocations?.outpost ?? [])];
      const location = nearby.find(({ id }) => id === restaurantId);
      if (location) helpers.navigateToRecentOrNearbyLocation({ location, options });
    } else if (restaurantSlug) {
      // A delivery opens the location held by the search, not the one pressed; for the other
      // types, the pressed slug decides.
      if (isDelivery) helpers.navigateToSelectedDeliveryLocation(deliveryLocation, options);
      else helpers.navigateToSelectedLocation({ restaurantSlug }, options);
    }
  };

  // The container stays when the map is unmounted, so the layout keeps its place. For delivery,
  // the active pin is the delivery location whatever is focused, and searching by area is switched
  // off.
  return (
    <View style={styles.container}>
      {isFocused && (
        <LocationsMap
          {...searchedRegion}
          // Until the answer is there, little is left to be framed.
          isCameraHeld={isLoadingLocations}
          pins={pins}
          customerPositionPin={customerPin}
          activePinId={isDelivery ? deliveryLocation?.id : focusedPinId}
          edgePadding={match(EDGES)}
          isLoadingMapLocations={isLoadingLocations}
          isSearchAreaBtnEnabled={!isDelivery}
          onSearchAreaPress={isDelivery ? undefined : helpers.searchLocationsByArea}
          onGeolocateUserBtnPress={() => {
            // The helper's result is dropped: the new position reaches the map through the context
            // instead.
            helpers.searchBasedOnCurrentPosition();
            return undefined;
          }}
          onRegionChange={helpers.setLocationSearchArea}
          onMapPress={() => helpers.setFocusedLocation()}
          onPinPress={helpers.setFocusedLocation}
          onCalloutPress={openPlace}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
