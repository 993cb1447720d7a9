import type { Client } from 'urql';
import { fromPromise } from 'xstate';

import type { AddressDetails, DeliveryAddress } from '../DeliveryAddress';
import type { DeliveryAddressPrediction } from '../DeliveryAddressPrediction';
import { addNewDeliveryAddress, addNewDeliveryAddressV2 } from '../delivery/addNewDeliveryAddress';
import { getDefaultDeliveryLocation } from '../delivery/getDefaultDeliveryLocation';
import {
  getDeliveryAddressPredictions,
  getRadarDeliveryAddressPredictions,
} from '../delivery/getDeliveryAddressPredictions';
import { getDeliveryLocationByPlaceId, getDeliveryLocationDetailsByAddress } from '../delivery/getDeliveryLocation';
import type { LocationLists, LocationResult } from '../LocationResult';
import type { Position } from '../Position';
import { fetchPredictions } from '../places/fetchPredictions';
import { selectPrediction } from '../places/selectPrediction';
import { checkIfShouldShowLocationWarning } from '../rules/checkIfShouldShowLocationWarning';
import type { SelectedPlace } from '../SelectedPlace';
import {
  getNearbyLocations,
  getRecentAndNearbyLocations,
  type NearbyLocations,
  type RecentAndNearbyLocations,
} from '../search/getRecentAndNearbyLocations';
import { readCurrentPosition } from '../search/readCurrentPosition';
import { searchByGeo, searchLocationsByRegion, searchLocationsByRestaurantName } from '../search/searchRestaurants';
import type { LocationSearchContext, PlacePrediction } from './LocationSearchContext';

interface SearchInput {
  client: Client;
  context: LocationSearchContext;
}

type OpeningInput = Pick<LocationSearchContext, 'client' | 'shouldRequestLocationPermission'>;

/** A position as Radar takes it. */
const formatNear = (position?: Position) => position && `${position.latitude},${position.longitude}`;

const checkForWarning = fromPromise<boolean, { activeLocation?: LocationResult }>(async ({ input }) =>
  checkIfShouldShowLocationWarning(input.activeLocation),
);

/** What the search does outside of itself: each runs one service, and its answer counts only while it is awaited. */
export const locationSearchActors = {
  getCurrentPositionActor: fromPromise<Position>(() => readCurrentPosition({ mayAsk: true })),

  getPredictionsAndRestaurantsActor: fromPromise<
    { predictions: PlacePrediction[]; locations: LocationLists },
    SearchInput & Pick<LocationSearchContext, 'predictionsSearchQuery' | 'currentPosition' | 'shouldUseRadarForPickup'>
  >(async ({ input: { client, context, predictionsSearchQuery, currentPosition, shouldUseRadarForPickup } }) => {
    if (!predictionsSearchQuery) return { predictions: [], locations: { pickup: [], outpost: [] } };
    const options = { shouldUseRadar: shouldUseRadarForPickup, near: formatNear(currentPosition) };
    const [predictions, locations] = await Promise.all([
      fetchPredictions(predictionsSearchQuery, options),
      searchLocationsByRestaurantName({ client, context }),
    ]);
    return { predictions, locations };
  }),
  selectPredictionActor: fromPromise<
    SelectedPlace | undefined,
    { predictions: PlacePrediction[]; event: { placeId: string; shouldUseRadar?: boolean } }
  >(({ input }) => selectPrediction(input)),

  searchByGeoActor: fromPromise<LocationLists, SearchInput>(({ input }) => searchByGeo(input)),
  searchByAreaActor: fromPromise<LocationLists, SearchInput>(({ input }) => searchLocationsByRegion(input)),
  getRecentAndNearbyLocationsActor: fromPromise<RecentAndNearbyLocations, OpeningInput>(({ input }) =>
    getRecentAndNearbyLocations(input),
  ),
  getNearbyLocationsActor: fromPromise<NearbyLocations, OpeningInput>(({ input }) => getNearbyLocations(input)),

  checkIfShouldShowPickupLocationWarningActor: checkForWarning,
  checkIfShouldShowOutpostLocationWarningActor: checkForWarning,

  searchDeliveryAddressesActor: fromPromise<
    DeliveryAddressPrediction[],
    Pick<LocationSearchContext, 'client' | 'deliverySearchString' | 'currentPosition' | 'shouldUseRadarForDelivery'>
  >(({ input: { client, deliverySearchString, currentPosition, shouldUseRadarForDelivery } }) =>
    shouldUseRadarForDelivery
      ? getRadarDeliveryAddressPredictions(client, deliverySearchString, formatNear(currentPosition))
      : getDeliveryAddressPredictions(client, deliverySearchString),
  ),
  searchByDeliveryLocationPlaceIdActor: fromPromise<
    LocationResult | undefined,
    { client: Client; addressDetails?: AddressDetails; googlePlaceId?: string }
  >(({ input }) => getDeliveryLocationByPlaceId(input)),
  searchByDeliveryLocationAddressActor: fromPromise<LocationResult, { client: Client; address?: DeliveryAddress }>(
    ({ input }) => getDeliveryLocationDetailsByAddress(input),
  ),
  getDefaultDeliveryLocationActor: fromPromise<
    LocationResult | undefined,
    Pick<LocationSearchContext, 'client' | 'lastInteractedStoreAddressId'>
  >(({ input }) => getDefaultDeliveryLocation(input)),
  /** Gives the id of the new address. */
  addNewDeliveryAddressActor: fromPromise<
    string,
    Pick<LocationSearchContext, 'client' | 'deliveryLocation' | 'shouldUseRadarForDelivery'>
  >(({ input: { client, deliveryLocation, shouldUseRadarForDelivery } }) =>
    shouldUseRadarForDelivery
      ? addNewDeliveryAddressV2(client, deliveryLocation)
      : addNewDeliveryAddress(client, deliveryLocation),
  ),
};
