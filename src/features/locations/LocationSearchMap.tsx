/*
 * Turns the state of the location search into a map and hands what the customer does there back to
 * the search. The main component reads the search's context, builds the pins from it, picks a
 * region and passes both to a named map with an optional search button. It keeps no state of its
 * own: moves and presses go to the search's helpers, and their effect comes back as a changed
 * context. Delivery, pickup and outposts share this path, and the channel decides at several
 * points what is shown.
 */
import { useSelector } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { capitalizeFirstLetter } from '@/common/text/text';
import { useCustomer } from '@/domain/customer/customer';
import type { LocationLists, LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import type { Position } from '@/domain/locations/Position';
import { useLocationSearchFlags, useLocationSearchVisibleLocations } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { ButtonSearch } from '@/plinth/buttons';
import { findCenterPoint, getCustomerGeolocationPin } from '@/plinth/map-regions';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import type { MapPin } from '@/services/maps/MapPin';
import { COUNTRY_REGION, type MapRegion } from '@/services/maps/MapRegion';
import type { CalloutPlace } from '@/services/maps/MapView';
import type { MapWithControlsProps } from '@/ui/map/MapWithControls';
import { NamedMap } from '@/ui/map/NamedMap';

/** The space that the pins keep free: buttons cover the upper and right edge, and a phone's lists the lower one. */
const EDGES = [
  { top: 100, right: 85, bottom: 220, left: 50 },
  { top: 110, right: 95 },
] as const;

/** The search's results on a map. When the customer moves the map or presses a pin, the search gets that. */
export function LocationSearchMap({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  // The map is mounted only while its screen has focus, so leaving the screen unmounts it and
  // returning builds it anew from the search's context.
  const isFocused = useIsFocused();
  const { firstName } = useCustomer().customer;
  const search = { locationSearchActorRef };
  // `isAtStart` chooses the source of the pins below and also how `openPlace` navigates. The two
  // must agree, or a pressed callout would be looked up in a list that its pin didn't come from.
  const { isLoadingLocations, shouldRenderRecentAndNearbyLocations: isAtStart } = useLocationSearchFlags(search);
  const visibleLocations = useLocationSearchVisibleLocations(search);
  const helpers = useLocationSearchHelpers(search);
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
  // `||` also replaces an empty first name, so the pin's label falls back to "You" for a customer
  // without one.
  const customerPin = getCustomerGeolocationPin({
    geolocation: currentPosition,
    customerName: firstName || formatMessage({ id: 'XunC6b', defaultMessage: 'You' }),
    selectedPin: focusedPinId,
  });

  // The callout gives only ids and slugs. At the start, the helper needs the whole location, so it
  // is looked up among the nearby ones by id, which works because a pin carries its location's id.
  // If none matches, the press does nothing.
  const openPlace = ({ restaurantId, restaurantSlug }: CalloutPlace) => {
    const options = { entryPoint: 'pin' };
    if (isAtStart) {
      // Either list may be missing, or both while nothing nearby is known. Each then counts as
      // empty.
      const nearby = [...(nearbyLocations?.pickup ?? []), ...(nearbyLocations?.outpost ?? [])];
      const location = nearby.find(({ id }) => id === restaurantId);
      if (location) helpers.navigateToRecentOrNearbyLocation({ location, options });
    } else if (restaurantSlug) {
      // Delivery opens the address from the context and not the pressed place. The slug is still
      // required to get here, so a callout without one does nothing.
      if (isDelivery) helpers.navigateToSelectedDeliveryLocation(deliveryLocation, options);
      else helpers.navigateToSelectedLocation({ restaurantSlug }, options);
    }
  };

  // For delivery, the address itself is the active pin, whatever `focusedPinId` holds, and no
  // search handler is passed, which removes the button. A press on the ground calls
  // `setFocusedLocation` without an id and so clears the focus.
  return (
    <View style={styles.container}>
      {isFocused && (
        <LocationsMap
          {...searchedRegion}
          // The camera stays until the new results are there, because few pins are left meanwhile.
          isCameraHeld={isLoadingLocations}
          pins={pins}
          customerPositionPin={customerPin}
          activePinId={isDelivery ? deliveryLocation?.id : focusedPinId}
          edgePadding={match(EDGES)}
          isLoadingMapLocations={isLoadingLocations}
          isSearchAreaBtnEnabled={!isDelivery}
          onSearchAreaPress={isDelivery ? undefined : helpers.searchLocationsByArea}
          onGeolocateUserBtnPress={() => {
            // The block body keeps the helper's result from being returned to the map's button.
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

interface MapPlaces {
  locationSearchType: OrderChannel | undefined;
  locations?: LocationLists;
  deliveryLocation?: LocationResult;
  /** The place that the customer has searched for. */
  selectedPredictionLocation?: Position & { name: string };
}

/** Makes a location's pin. The pin's id is that of the location. */
function toPin(location: LocationResult, isMinimized = false): MapPin {
  // The address type is compared with the raw name, before capitalizing: "home" gives the label
  // "Home" and the type "home", while "soho" gives "Soho" and "custom". `restaurantName` keeps the
  // raw spelling.
  const { id, name, lat, lng, address, restaurantSlug, acceptingOrders, isOutpost } = location;
  return {
    id,
    name: capitalizeFirstLetter(name),
    lat,
    lng,
    address,
    restaurantSlug,
    restaurantName: name,
    acceptingOrders,
    isOutpost,
    isMinimized,
    deliveryAddressType: name === 'home' || name === 'work' ? name : 'custom',
  };
}

/** Gives the pins for the current channel. For outposts, the restaurants' pins are left out. */
export function generateMapPinsForLocations({
  locationSearchType,
  locations,
  deliveryLocation,
  selectedPredictionLocation: place,
}: MapPlaces): MapPin[] {
  // Delivery gives at most one pin. The lists and the searched place are ignored here, even when
  // they are filled.
  if (locationSearchType === 'delivery') {
    return deliveryLocation ? [{ ...toPin(deliveryLocation), isDeliveryAddress: true }] : [];
  }
  const { pickup = [], outpost = [] } = locations ?? {};
  // With one restaurant and one outpost, "pickup" gives one full pin, "outpost" gives a minimized
  // restaurant pin and a full outpost pin, and an undefined channel gives two full pins.
  const pins = [
    ...pickup.map((location) => toPin(location, locationSearchType === 'outpost')),
    ...(locationSearchType === 'pickup' ? [] : outpost).map((location) => toPin(location)),
  ];
  if (!place) return pins;
  const { name, latitude: lat, longitude: lng } = place;
  // The searched place comes first and has a fixed id, since it isn't a location with an id of its
  // own. Its position is renamed to the `lat` and `lng` that pins use.
  return [{ id: 'selected-prediction-location', name, lat, lng, isSelectedLocation: true }, ...pins];
}

/** For a single position, the map shows its neighborhood. */
const NEIGHBORHOOD_ZOOM = 14;

/**
 * Both fields are spread into the map as props, so their names have to match the map's.
 */
interface SearchedRegion {
  region: MapRegion;
  /** Whether the map moves so that all pins are visible. */
  isAutoFitBoundsEnabled: boolean;
}

/** Gives the map's region for the current search. */
function useMapRegion(locationSearchActorRef: LocationSearchActorRef): SearchedRegion {
  const { match } = useResponsive();
  const { locationSearchType, selectedSearchArea, currentPosition } = useSelector(
    locationSearchActorRef,
    ({ context }) => context,
  );
  // A selected area wins over the customer's position, and fitting to the pins is off, as it would
  // move the map away from that area. For delivery, a selected area is ignored.
  if (selectedSearchArea && locationSearchType !== 'delivery') {
    return { region: { ...findCenterPoint(selectedSearchArea), ...selectedSearchArea }, isAutoFitBoundsEnabled: false };
  }
  // Without a position, the map starts with the whole country, at zoom 4 on wider screens. Fitting
  // stays on in both cases, so the pins can still move the view.
  const region = currentPosition
    ? { lat: currentPosition.latitude, lng: currentPosition.longitude, zoom: NEIGHBORHOOD_ZOOM }
    : { ...COUNTRY_REGION, zoom: match([COUNTRY_REGION.zoom, 4]) };
  return { region, isAutoFitBoundsEnabled: true };
}

/**
 * Callers can't set `disableGeolocateUserBtn`, because it follows from `isLoadingMapLocations`.
 */
interface LocationsMapProps extends Omit<MapWithControlsProps, 'publishableKey' | 'disableGeolocateUserBtn'> {
  isLoadingMapLocations: boolean;
  isSearchAreaBtnEnabled: boolean;
  /** With this, there is a button that searches the shown area. */
  onSearchAreaPress?: () => void;
}

export function LocationsMap({
  isLoadingMapLocations,
  isSearchAreaBtnEnabled,
  onSearchAreaPress,
  ...map
}: LocationsMapProps) {
  const { formatMessage } = useIntl();
  const { props } = useA11ySelector(A11Y_SELECTORS.LOCATIONS.MAP.CONTAINER);
  // The passed props are spread first, so the label and the button's state set here take
  // precedence. While results load, the location button is disabled and the search button shows
  // its loading state.
  return (
    <NamedMap
      {...map}
      label={formatMessage({ id: 'E8tCrA', defaultMessage: 'Interactive map' })}
      viewProps={props}
      disableGeolocateUserBtn={isLoadingMapLocations}
    >
      {onSearchAreaPress && (
        <LocationsMapSearchArea
          isLoading={isLoadingMapLocations}
          disabled={!isSearchAreaBtnEnabled}
          onPress={onSearchAreaPress}
        />
      )}
    </NamedMap>
  );
}

interface LocationsMapSearchAreaProps {
  isLoading: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The button that searches the map's area. It lies over the map's upper edge. Beside it, the map can be moved. */
export function LocationsMapSearchArea({ isLoading, disabled, onPress }: LocationsMapSearchAreaProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const row = useKeptInView();
  const text = formatMessage({ id: 'od/lzm', defaultMessage: 'Search area' });
  return (
    <View ref={row} style={[styles.row, match([styles.left, styles.middle])]}>
      <ButtonSearch
        isLoading={isLoading}
        disabled={disabled}
        onPress={onPress}
        accessibilityLabel={text}
        accessibilityHint={text}
      >
        {text}
      </ButtonSearch>
    </View>
  );
}

/**
 * The row spans the map's full width. `box-none` lets touches through the row itself while its
 * button still gets them; without it, the map couldn't be dragged along its upper edge.
 */
const styles = StyleSheet.create({
  container: { flex: 1 },
  row: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, flexDirection: 'row', pointerEvents: 'box-none' },
  left: { padding: theme.spacing[4] },
  middle: { justifyContent: 'center', padding: theme.spacing[6] },
});
