/*
 * Defines the messages that drive the location search as a union told apart by `type`, so checking
 * the type gives access to that message's payload. Messages with the same payload share one
 * member.
 */
import type { AddressDetails, DeliveryAddress } from '../DeliveryAddress';
import type { LocationResult } from '../LocationResult';
import type { SearchArea } from '../Position';

/**
 * Added by intersection to the messages that can open a menu. It is optional, so they are valid
 * without it.
 */
interface Opening {
  /** What the customer pressed, for telemetry. */
  entryPoint?: string;
}

/** Everything that a view can tell the search. */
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
  | { type: 'SET_SEARCH_AREA'; searchArea: SearchArea }
  | { type: 'SEARCH_BY_AREA' | 'SEARCH_BY_CURRENT_POSITION' }
  | { type: 'SET_FOCUSED_PIN_ID' | 'SET_FOCUSED_CARD_ID'; id?: string }
  | ({
      /**
       * Restaurants and outposts are named by slug. A recent delivery is named by address id, and
       * `NAVIGATE_TO_DELIVERY_LOCATION` names nothing, as it opens the address already chosen.
       */
      type: 'NAVIGATE_TO_LOCATION' | 'NAVIGATE_TO_RECENT_PICKUP_LOCATION' | 'NAVIGATE_TO_RECENT_OUTPOST_LOCATION';
      restaurantSlug: string;
    } & Opening)
  | ({ type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION'; addressId: string } & Opening)
  | ({ type: 'NAVIGATE_TO_DELIVERY_LOCATION' } & Opening)
  | { type: 'LOCATION_WARNING_CONFIRM' | 'LOCATION_WARNING_CANCEL' }
  | { type: 'SET_DELIVERY_SEARCH_STRING'; searchString: string }
  | { type: 'SET_DELIVERY_PREDICTION_PLACE_ID'; placeId: string }
  | { type: 'SET_DELIVERY_PREDICTION_DETAILS'; predictedAddress: DeliveryAddress }
  | { type: 'SET_DELIVERY_CUSTOMER_ADDRESS'; addressDetails: AddressDetails }
  | { type: 'SUBMIT_DELIVERY_ADDRESS_FORM'; address: LocationResult }
  | { type: 'CANCEL_DELIVERY_ADDRESS_FORM' };
