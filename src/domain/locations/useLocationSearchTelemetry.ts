/*
 * Translates steps of the location search into telemetry events and customer properties. The
 * functions mostly take the search's context and pick out what an event needs, so callers can hand
 * it over unchanged. Opening a menu is reported through one shared function, whether the location
 * came from the list or from a delivery address. Nothing is stored here; each call reports on its
 * own.
 */
import type { OrderChannel } from '@/domain/store/channelMessages';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { telemetryLocationFromInput } from '@/domain/telemetry/telemetryFromInput';
import { useResponsive } from '@/plinth/theme';

import type { LocationResult } from './LocationResult';
import type { LocationSearchContext } from './machine/LocationSearchContext';
import type { Position } from './Position';

/**
 * Pickup and delivery are shown alone. With 'outpost', or with no channel chosen, the result is
 * both 'pickup' and 'outpost'.
 */
const getDisplayedChannels = (channel?: OrderChannel): OrderChannel[] =>
  channel === 'pickup' || channel === 'delivery' ? [channel] : ['pickup', 'outpost'];

/** Tells what customers do while they search for a location. */
export function useLocationSearchTelemetry() {
  const { track, setCustomerProperty } = useTelemetry();
  const { isXS } = useResponsive().currentBreakpoint;

  // The location may be missing; the event is still sent, with the details made from an empty
  // object.
  function trackOpenedMenu(location: LocationResult | undefined, entryPoint?: string): void {
    track('location.open_menu', {
      location: telemetryLocationFromInput(location ?? {}),
      // On phones the results are a sheet over the map.
      bottomSheetOpen: isXS,
      entryPoint,
    });
  }

  return {
    trackUserGeolocation({ coords: { latitude, longitude } }: { coords: Position }): void {
      if (!latitude || !longitude) return;
      setCustomerProperty('lat', latitude);
      setCustomerProperty('lng', longitude);
    },
    trackLocationSearchType({ locationSearchType }: LocationSearchContext): void {
      track('location.channel_changed', { orderChannel: locationSearchType });
    },
    trackLocationSearchByArea({ locations, currentPosition, locationSearchType }: LocationSearchContext): void {
      // One hit in either list is enough: no pickup places and two outposts count as results.
      // Before any search there are no lists, which gives false.
      track('location.search', {
        searchMethod: 'area-button',
        resultsReturned: Boolean(locations?.pickup.length || locations?.outpost.length),
        geolocationEnabled: currentPosition !== undefined,
        displayedChannels: getDisplayedChannels(locationSearchType),
      });
    },
    trackLocationSearchByDeliveryPlaceID(context: LocationSearchContext): void {
      // Ends in one of three ways: no event without a location, an event for unavailable delivery
      // when no restaurant serves the address, or a search event.
      const { currentPosition, deliveryLocation, locationSearchType } = context;
      if (!deliveryLocation) return;
      if (!deliveryLocation.restaurantId) {
        track('location.delivery_unavailable');
        return;
      }
      // A restaurant is certain at this point, so the results are always reported as returned.
      // Unlike the search by area, only the chosen channel is listed, and none if there is no
      // choice.
      track('location.search', {
        searchMethod: 'search-field',
        resultsReturned: true,
        geolocationEnabled: currentPosition !== undefined,
        displayedChannels: locationSearchType ? [locationSearchType] : [],
      });
    },
    trackFocusedLocationPinId({ focusedPinId }: LocationSearchContext): void {
      // The customer's own pin is no location, so focusing it isn't reported as a selection.
      if (focusedPinId !== 'customer') track('location.pin_selected');
    },
    trackNavigateToLocationMenu({ activeLocation }: LocationSearchContext, entryPoint?: string): void {
      trackOpenedMenu(activeLocation, entryPoint);
    },
    trackNavigateToDeliveryLocationMenu({ deliveryLocation }: LocationSearchContext, entryPoint?: string): void {
      trackOpenedMenu(deliveryLocation, entryPoint);
    },
    trackLocationResultsExpandCollapse(isExpanded: boolean): void {
      track('location.bottom_sheet', { state: isExpanded ? 'expanded' : 'collapsed' });
    },
    trackSearchForPredictionsAndRestaurants: () => track('location.search_for_predictions_and_restaurants'),
    trackSearchPredictionsAndRestaurantsError: () => track('location.search_predictions_and_restaurants_error'),
    trackSearchByDeliveryPlaceIdError: () => track('location.search_by_delivery_place_id_error'),
  };
}
