import type { Client } from 'urql';

import type { OrderChannel } from '@/domain/store/channelMessages';
import type { GooglePrediction } from '@/services/places/fetchPredictions';
import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

import type { LocationLists, LocationResult } from '../LocationResult';
import type { Bounds, Position, SearchArea } from '../Position';
import type { DeliveryAddressPrediction } from '../predictionTexts';
import type { RadiusConfig } from '../rules/distance';

/** A place suggested for a text, by one of the two services. */
export type PlacePrediction = GooglePrediction | RadarAddress;

/** The chosen place, around which restaurants are searched. */
export interface BaseLocation extends Position {
  name: string;
  types: string[];
  bounds?: Bounds;
}

export interface LocationSearchInput {
  client: Client;
  /** Only when the customer last dealt with a delivery. */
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
  /** Restaurants that match the text by name; none before the first answer. */
  predictionLocations?: LocationLists;
  /** What the last search of an area, a place or a position found; none before the first. */
  locations?: LocationLists;
  baseLocation?: BaseLocation;
  /** What the map shows. */
  searchArea?: SearchArea;
  /** What the map showed when it was last searched. */
  selectedSearchArea?: SearchArea;
  /** What the running search is for. It counts from the answer on: after a failure all that is shown still agrees. */
  sought?: { baseLocation?: BaseLocation; selectedSearchArea?: SearchArea };
  currentPosition?: Position;
  recentLocations: LocationResult[];
  nearbyLocations?: LocationLists;
  focusedPinId?: string;
  focusedLocationId?: string;
  /** The restaurant or outpost being opened. */
  activeLocation?: LocationResult;
  /** What the customer pressed to open a location, for telemetry. */
  entryPoint?: string;
  deliverySearchString: string;
  deliveryAddressPredictions: DeliveryAddressPrediction[];
  /** The chosen delivery address. */
  deliveryLocation?: LocationResult;
}
