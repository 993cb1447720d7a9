import type { Client } from 'urql';

import type { OrderChannel } from '@/domain/store/channelMessages';
import type { GooglePrediction } from '@/services/places/fetchPredictions';
import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

import type { LocationLists, LocationResult } from '../LocationResult';
import type { Bounds, Position, SearchArea } from '../Position';
import type { DeliveryAddressPrediction } from '../predictionTexts';
import type { RadiusConfig } from '../rules/distance';

/** A place that Google or Radar suggests for a text. */
export type PlacePrediction = GooglePrediction | RadarAddress;

/** The chosen place, around which restaurants are searched. */
export interface BaseLocation extends Position {
  name: string;
  types: string[];
  bounds?: Bounds;
}

export interface LocationSearchInput {
  client: Client;
  /** Defined only when the customer last used a delivery address. */
  lastInteractedStoreAddressId?: string;
  /** Whether the search may ask for the location permission as it opens. */
  shouldRequestLocationPermission?: boolean;
  shouldUseRadarForPickup: boolean;
  shouldUseRadarForDelivery: boolean;
  locationSearchType?: OrderChannel;
  baseLocationRadiusConfig: RadiusConfig;
}

export interface LocationSearchContext extends LocationSearchInput {
  /** The text of the field for restaurants and outposts. */
  searchString: string;
  /** The text that was last searched; empty while no suggestions are shown. */
  predictionsSearchQuery: string;
  predictions: PlacePrediction[];
  /** Restaurants whose name matches the text; undefined before the first answer. */
  predictionLocations?: LocationLists;
  /** The results of the last search by area, place or position; undefined before the first one. */
  locations?: LocationLists;
  baseLocation?: BaseLocation;
  /** The area that the map shows. */
  searchArea?: SearchArea;
  /** The area that the map showed at the last search. */
  selectedSearchArea?: SearchArea;
  /** The place or area of the running search. It counts only after the answer, so that a failure changes nothing. */
  sought?: { baseLocation?: BaseLocation; selectedSearchArea?: SearchArea };
  currentPosition?: Position;
  recentLocations: LocationResult[];
  nearbyLocations?: LocationLists;
  focusedPinId?: string;
  focusedLocationId?: string;
  /** The restaurant or outpost being opened. */
  activeLocation?: LocationResult;
  /** The control that the customer pressed to open a location, for telemetry. */
  entryPoint?: string;
  deliverySearchString: string;
  deliveryAddressPredictions: DeliveryAddressPrediction[];
  /** The chosen delivery address. */
  deliveryLocation?: LocationResult;
}
