/*
 * Turns what the customer does in the views into events for the search's actor. The functions keep
 * no state of their own: where one needs the chosen address, it reads the actor's snapshot at the
 * time of the call. Typed delivery text is the exception to sending at once, since it waits for a
 * pause and is dropped if an address has been chosen meanwhile.
 */
import type { OrderChannel } from '@/domain/store/channelMessages';
import { useDebounceFn } from '@/plinth/fields/useDebounceFn';

import {
  type AddressDetails,
  type DeliveryAddress,
  getLocationOrderChannel,
  type LocationResult,
} from './LocationResult';
import type { LocationSearchActorRef } from './machine/locationSearchMachine';
import type { SearchArea } from './Position';

interface Options {
  /** The control that the customer pressed, for telemetry. */
  entryPoint?: string;
}

/**
 * The fields that the form can change. The rest of the address comes from the search.
 */
type AddressFormValues = Partial<Pick<LocationResult, 'secondaryStreet' | 'name' | 'notes' | 'deliveryPreference'>>;

const DELIVERY_TEXT_DELAY_MS = 200;

/** The functions by which the views control the search. */
export function useLocationSearchHelpers({
  locationSearchActorRef: search,
}: {
  locationSearchActorRef: LocationSearchActorRef;
}) {
  // The second argument is the address that was chosen when the key was pressed. Say a key is
  // pressed at 0 ms with no address, and a prediction is tapped at 100 ms: at 200 ms the address
  // is being resolved or is already another object, so the text isn't sent. Otherwise it would
  // start a new search over the customer's choice.
  const sendDeliveryText = useDebounceFn((searchString: string, knownLocation?: LocationResult) => {
    // Must be read here, after the delay. A snapshot from the time of the key press couldn't show
    // a later choice.
    const state = search.getSnapshot();
    // When the customer has chosen an address since the last key, that address counts and the text is dropped.
    const isOvertaken = state.hasTag('resolvingAddress') || state.context.deliveryLocation !== knownLocation;
    if (!isOvertaken) search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString });
  }, DELIVERY_TEXT_DELAY_MS);

  return {
    setLocationSearchType(channel: OrderChannel): void {
      if (channel === 'pickup') search.send({ type: 'SET_LOCATION_SEARCH_TYPE_PICKUP' });
      if (channel === 'delivery') search.send({ type: 'SET_LOCATION_SEARCH_TYPE_DELIVERY' });
      if (channel === 'outpost') search.send({ type: 'SET_LOCATION_SEARCH_TYPE_OUTPOST' });
    },

    searchBasedOnCurrentPosition: () => search.send({ type: 'SEARCH_BY_CURRENT_POSITION' }),
    searchLocationsByArea: () => search.send({ type: 'SEARCH_BY_AREA' }),
    // A map may not know both corners yet. An area with only one is ignored, and the earlier area
    // stays.
    setLocationSearchArea({ topLeft, bottomRight }: Partial<SearchArea>): void {
      if (topLeft && bottomRight) search.send({ type: 'SET_SEARCH_AREA', searchArea: { topLeft, bottomRight } });
    },
    showRecentAndNearbyLocations: () => search.send({ type: 'SHOW_RECENT_AND_NEARBY_LOCATIONS' }),

    // Focuses the pin and the card together, as two events. The function below moves the pin alone
    // and leaves the card as it is.
    setFocusedLocation(id?: string): void {
      search.send({ type: 'SET_FOCUSED_PIN_ID', id });
      search.send({ type: 'SET_FOCUSED_CARD_ID', id });
    },
    setFocusedLocationPin: (id: string) => search.send({ type: 'SET_FOCUSED_PIN_ID', id }),

    /** Searches once the customer pauses. Only the last text is sent. */
    searchDeliveryAddresses(searchString: string): void {
      // Takes the address now, to compare it when the delay is over.
      sendDeliveryText(searchString, search.getSnapshot().context.deliveryLocation);
    },
    setDeliveryPredictionPlaceId: (placeId: string, placeAddress?: string) =>
      search.send({ type: 'SET_DELIVERY_PREDICTION_PLACE_ID', placeId, placeAddress }),
    setDeliveryPredictionDetails: (predictedAddress: DeliveryAddress) =>
      search.send({ type: 'SET_DELIVERY_PREDICTION_DETAILS', predictedAddress }),
    setDeliveryCustomerAddress: (addressDetails: AddressDetails) =>
      search.send({ type: 'SET_DELIVERY_CUSTOMER_ADDRESS', addressDetails }),

    navigateToSelectedLocation: ({ restaurantSlug = '' }: { restaurantSlug?: string }, options?: Options) =>
      search.send({ type: 'NAVIGATE_TO_LOCATION', restaurantSlug, entryPoint: options?.entryPoint }),
    /** The search itself knows the chosen address. */
    navigateToSelectedDeliveryLocation: (_location: unknown, options?: Options) =>
      search.send({ type: 'NAVIGATE_TO_DELIVERY_LOCATION', entryPoint: options?.entryPoint }),
    // The location's own channel decides the event, not the channel that the search is set to. A
    // delivery is identified by its address, the other two by their restaurant's slug.
    navigateToRecentOrNearbyLocation({ location, options }: { location: LocationResult; options?: Options }): void {
      const { restaurantSlug = '', addressId = '' } = location;
      const channel = getLocationOrderChannel(location);
      const entryPoint = options?.entryPoint;
      if (channel === 'delivery') {
        search.send({ type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION', addressId, entryPoint });
      } else {
        const type =
          channel === 'outpost' ? 'NAVIGATE_TO_RECENT_OUTPOST_LOCATION' : 'NAVIGATE_TO_RECENT_PICKUP_LOCATION';
        search.send({ type, restaurantSlug, entryPoint });
      }
    },
    confirmLocationWarning: () => search.send({ type: 'LOCATION_WARNING_CONFIRM' }),
    cancelLocationWarning: () => search.send({ type: 'LOCATION_WARNING_CANCEL' }),

    cancelDeliveryAddressForm: () => search.send({ type: 'CANCEL_DELIVERY_ADDRESS_FORM' }),
    // Completes the address that the search holds with the form's values.
    submitDeliveryAddressForm({ secondaryStreet, name = '', notes, deliveryPreference }: AddressFormValues): void {
      const { deliveryLocation } = search.getSnapshot().context;
      // Without a chosen address there is nothing to complete, so nothing is sent.
      if (!deliveryLocation) return;
      // The form's values come last and win, even when they are undefined: notes that the form
      // leaves out are cleared from the address, not kept.
      const address = { ...deliveryLocation, secondaryStreet, name, notes, deliveryPreference };
      search.send({ type: 'SUBMIT_DELIVERY_ADDRESS_FORM', address });
    },
  };
}
