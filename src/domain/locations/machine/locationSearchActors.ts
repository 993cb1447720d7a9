/*
 * Wraps the requests of the location search in promise actors for a state machine, and implements
 * those that take more than one call. Suggestions come from Google or Radar, depending on a flag,
 * and the same flag has to go along when one is selected, because each provider's suggestions are
 * matched by a different id. For deliveries, a default address is picked from the cart, the past
 * orders or the saved list. A new address is checked first and then saved through the mutation of
 * its provider, and a save that yields no address ends in an AddressFailure.
 */
import type { Client, CombinedError } from 'urql';
import { fromPromise } from 'xstate';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { slugify } from '@/common/text/text';
import { addAddress, getAddedAddress } from '@/domain/addresses/saving/addressChanges';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { type AddAddressV2Input, DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';
import { fetchGeoData } from '@/services/places/fetchGeoData';
import { fetchPredictions as fetchGooglePredictions } from '@/services/places/fetchPredictions';
import { fetchRadarPredictions, RADAR_LAYERS } from '@/services/places/fetchRadarPredictions';
import { PLACES_TYPES } from '@/services/places/placeSearch';

import { convertToAddressDetails, getCustomerDeliveryAddresses } from '../delivery/existingDeliveryAddress';
import {
  getDeliveryAddressPredictions,
  getRadarDeliveryAddressPredictions,
} from '../delivery/getDeliveryAddressPredictions';
import { getDeliveryLocationByPlaceId, getDeliveryLocationDetailsByAddress } from '../delivery/getDeliveryLocation';
import {
  ActiveCartDeliveryDetailsDocument,
  type ActiveCartDeliveryDetailsQuery,
  AddDeliveryAddressDocument,
  AddDeliveryAddressV2Document,
} from '../documents/DeliveryAddresses.generated';
import type { AddressDetails, DeliveryAddress, LocationLists, LocationResult } from '../LocationResult';
import type { Bounds, Position, SelectedPlace } from '../Position';
import type { DeliveryAddressPrediction } from '../predictionTexts';
import { askForRecentOrders } from '../search/askForRecentOrders';
import {
  getNearbyLocations,
  getRecentAndNearbyLocations,
  getRecentLocations,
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

/** Formats a position for Radar. */
const formatNear = (position?: Position) => position && `${position.latitude},${position.longitude}`;

/**
 * The check is synchronous, but as a promise actor it can be waited for like the requests. Pickup
 * and outpost register the same logic under two names, so the machine can tell them apart.
 */
const checkForWarning = fromPromise<boolean, { activeLocation?: LocationResult }>(async ({ input }) =>
  checkIfShouldShowLocationWarning(input.activeLocation),
);

/** The search's requests to outside services. An answer counts only while the search still waits for it. */
export const locationSearchActors = {
  getCurrentPositionActor: fromPromise<Position>(() => readCurrentPosition({ mayAsk: true })),

  getPredictionsAndRestaurantsActor: fromPromise<
    { predictions: PlacePrediction[]; locations: LocationLists },
    SearchInput & Pick<LocationSearchContext, 'predictionsSearchQuery' | 'currentPosition' | 'shouldUseRadarForPickup'>
  >(async ({ input: { client, context, predictionsSearchQuery, currentPosition, shouldUseRadarForPickup } }) => {
    // Without a text neither service is asked, and the result has the usual shape with empty
    // lists.
    if (!predictionsSearchQuery) return { predictions: [], locations: { pickup: [], outpost: [] } };
    // The position only has an effect with Radar, as fetchPredictions doesn't pass it on to
    // Google. While it is unknown, near stays undefined.
    const options = { shouldUseRadar: shouldUseRadarForPickup, near: formatNear(currentPosition) };
    // Both requests run at the same time, and if one fails the whole actor fails. Suggestions
    // therefore never arrive without the restaurants that belong to the same text.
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
  getRecentLocationsActor: fromPromise<LocationResult[], Pick<OpeningInput, 'client'>>(({ input }) =>
    getRecentLocations(input.client),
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
    { client: Client; addressDetails?: AddressDetails; googlePlaceId?: string; googlePlaceAddress?: string }
  >(({ input }) => getDeliveryLocationByPlaceId(input)),
  searchByDeliveryLocationAddressActor: fromPromise<LocationResult, { client: Client; address?: DeliveryAddress }>(
    ({ input }) => getDeliveryLocationDetailsByAddress(input),
  ),
  getDefaultDeliveryLocationActor: fromPromise<
    LocationResult | undefined,
    Pick<LocationSearchContext, 'client' | 'lastInteractedStoreAddressId'>
  >(({ input }) => getDefaultDeliveryLocation(input)),
  /** Saves the address and gives its new id. */
  addNewDeliveryAddressActor: fromPromise<
    string,
    Pick<LocationSearchContext, 'client' | 'deliveryLocation' | 'shouldUseRadarForDelivery'>
  >(({ input: { client, deliveryLocation, shouldUseRadarForDelivery } }) =>
    shouldUseRadarForDelivery
      ? addNewDeliveryAddressV2(client, deliveryLocation)
      : addNewDeliveryAddress(client, deliveryLocation),
  ),
};

/** Some places are easily mistaken for others, or hard to get into: the customer confirms that they mean this one. */
export function checkIfShouldShowLocationWarning(location?: LocationResult): boolean {
  // No location, and a location without the flag, both count as not needing a warning.
  return location?.showWarningDialog ?? false;
}

interface Options {
  /**
   * Google is asked when this is left out, here as well as in selectPrediction.
   */
  shouldUseRadar?: boolean;
  /** Latitude and longitude, joined by a comma. */
  near?: string;
}

/** Finds towns, neighborhoods and zip codes that match a typed text. */
export async function fetchPredictions(
  text: string,
  { shouldUseRadar = false, near }: Options = {},
): Promise<PlacePrediction[]> {
  const { GOOGLE_API_KEY, RADAR_SDK_KEY } = getEnvVars();
  if (shouldUseRadar) {
    const layers = [RADAR_LAYERS.COARSE];
    return (await fetchRadarPredictions({ query: text, apiKey: RADAR_SDK_KEY, layers, near })).addresses;
  }
  const placesTypes = [PLACES_TYPES.REGION];
  return (await fetchGooglePredictions({ input: text, apiKey: GOOGLE_API_KEY, placesTypes })).predictions;
}

/**
 * The list has to come from the provider that the event names. If they don't match, the checks for
 * place_id or formattedAddress find nothing, and the choice looks like one that is no longer
 * listed.
 */
interface Choice {
  predictions: readonly PlacePrediction[];
  event: { placeId: string; shouldUseRadar?: boolean };
}

/**
 * Needs no further request, because a Radar suggestion already holds its position. The id is the
 * slug of the formatted address, so whoever sends the event has to build it with slugify too. If
 * two addresses give the same slug, the first one in the list wins.
 */
function selectRadarPrediction({ predictions, event: { placeId } }: Choice): SelectedPlace | undefined {
  const place = predictions.find(
    (prediction) => 'formattedAddress' in prediction && slugify(prediction.formattedAddress) === placeId,
  );
  // The second test is for the type checker: the test inside the callback doesn't narrow what find
  // returns.
  if (!place || !('formattedAddress' in place)) return undefined;
  const { formattedAddress, latitude, longitude, layer } = place;
  // The layer becomes the list of types: "locality" gives ["locality"], and a missing layer gives
  // an empty list.
  return { description: formattedAddress, lat: latitude, lng: longitude, types: layer?.split(',') ?? [] };
}

/** Whether all four numbers are there. Some answers lack a corner, or one of its numbers. */
function checkIfWhole({ southwest, northeast }: Partial<Bounds> = {}): boolean {
  // Number.isFinite converts nothing, so undefined, null and NaN fail while a coordinate of 0
  // passes. A plain truthiness test would reject places on the equator or the prime meridian.
  return [southwest?.lat, southwest?.lng, northeast?.lat, northeast?.lng].every(Number.isFinite);
}

/**
 * A Google suggestion is only a description with an id, so its position takes a second request. An
 * id that isn't in the list returns before that request is made.
 */
async function selectGooglePrediction({ predictions, event: { placeId } }: Choice): Promise<SelectedPlace | undefined> {
  const place = predictions.find((prediction) => 'place_id' in prediction && prediction.place_id === placeId);
  if (!place || !('place_id' in place)) return undefined;
  const { results } = await fetchGeoData({ placeId, apiKey: getEnvVars().GOOGLE_API_KEY });
  // Only the first result counts. With no results the empty object leaves geometry undefined, so
  // the call ends in the error below and not in a TypeError.
  const { geometry, types = [] } = results[0] ?? {};
  // This can't return undefined, as that already means that the suggestion is no longer listed.
  if (!geometry?.location) throw new Error('The place has no position');
  // The location's own lat and lng are spread into the place. Spreading false adds nothing, so
  // incomplete bounds leave no bounds key behind.
  return {
    description: place.description,
    ...geometry.location,
    types,
    ...(checkIfWhole(geometry.bounds) && { bounds: geometry.bounds }),
  };
}

/**
 * Finds the place of a suggestion; undefined when the suggestion is no longer listed. Fails when the place's position
 * isn't known, as the search needs it.
 */
export async function selectPrediction(choice: Choice): Promise<SelectedPlace | undefined> {
  return choice.event.shouldUseRadar ? selectRadarPrediction(choice) : selectGooglePrediction(choice);
}

/**
 * With cache-first, a cart that is already in the cache costs no request. Only data is read: urql
 * reports a failed query in its result and doesn't throw, so a failure looks like a cart without
 * an address and the caller goes on to the saved ones.
 */
async function getActiveCartAddress(client: Client): Promise<AddressFragment | null | undefined> {
  const { data } = await client.query<ActiveCartDeliveryDetailsQuery>(
    ActiveCartDeliveryDetailsDocument,
    {},
    { requestPolicy: 'cache-first' },
  );
  return data?.cart?.deliveryOrderDetail?.address;
}

/** Finds the address of the newest delivery that is still saved. */
async function getLastOrderAddress(client: Client, addresses: readonly AddressFragment[]) {
  // The first match wins, so this relies on the orders coming newest first. An order without
  // delivery details matches nothing and is passed over. What is returned is the saved address,
  // not the copy in the order.
  for (const { deliveryOrderDetail } of await askForRecentOrders(client, 'cache-first')) {
    const address = addresses.find(({ id }) => id === deliveryOrderDetail?.address?.id);
    if (address) return address;
  }
  return undefined;
}

/** Guesses where the customer wants a delivery: to the cart's address, to the last used one, or to the first. */
export async function getDefaultDeliveryLocation({
  client,
  lastInteractedStoreAddressId = '',
}: {
  client: Client;
  lastInteractedStoreAddressId?: string;
}): Promise<LocationResult | undefined> {
  // An address in the cart settles the matter, and the saved addresses aren't loaded at all.
  let address = await getActiveCartAddress(client);
  if (!address) {
    const addresses = await getCustomerDeliveryAddresses(client);
    // Without saved addresses this may be a guest. Asking for a guest's past orders would end the session.
    if (addresses.length === 0) return undefined;
    // Evaluated from left to right, so the past orders are only requested when no saved address
    // has the last used id. With a1 and a2 saved and a2 last used, a2 is taken without asking for
    // orders. If the orders match nothing either, a1 is taken, as the first in the list.
    address =
      addresses.find(({ id }) => id === lastInteractedStoreAddressId) ??
      (await getLastOrderAddress(client, addresses)) ??
      addresses[0];
  }
  // The address still has to become a location with a restaurant. That is the same lookup as for
  // an address the customer chooses, here with the details alone and no Google place id.
  return getDeliveryLocationByPlaceId({ client, addressDetails: address && convertToAddressDetails(address) });
}

/** Reads the address to save. Throws when no courier could deliver there. */
function readAddress(location?: LocationResult): AddAddressV2Input {
  // A location without a restaurant is treated like no location at all, hence the shared message.
  if (!location?.restaurantSlug) throw new Error('Delivery location was not provided');
  if (!location.zipCode) throw new Error('Delivery location does not have a zip code');
  // Missing parts of the address become empty texts here and don't fail. Only
  // addNewDeliveryAddressV2 goes on to reject them.
  const { street = '', city = '', state = '', country = '', zipCode, lat = 0, lng = 0 } = location;
  return {
    name: location.name,
    street,
    secondaryStreet: location.secondaryStreet ?? '',
    city,
    state,
    zipCode,
    country,
    latitude: lat,
    longitude: lng,
    deliveryPreference: location.deliveryPreference ?? DeliveryPreferenceType.LeaveAtDoor,
    notes: location.notes ?? '',
  };
}

/** The address isn't saved, or the answer got lost, and nobody knows. */
export class AddressFailure extends Error {
  /**
   * After "unanswered" the address may exist or not, so it mustn't be presented as a refusal.
   */
  reason: 'refused' | 'unanswered' | 'signed-out';

  constructor(reason: AddressFailure['reason']) {
    super(`Failed to add new delivery address: ${reason}`);
    this.reason = reason;
  }
}

/**
 * The outcome is looked at before the error: a request with an unknown outcome stays "unanswered"
 * even if its error concerns the session. Without an error the reason is "refused".
 */
function getAddressFailure(outcome: string, error?: CombinedError): AddressFailure['reason'] {
  if (outcome === 'unknown') return 'unanswered';
  return error && checkIfDidAuthError(error) ? 'signed-out' : 'refused';
}

/** Saves an address, and gives its id. */
async function saveAddress(client: Client, document: Parameters<typeof addAddress>[1], input: AddAddressV2Input) {
  // The default for found is only worked out when addAddress gives none, and it reads data, which
  // therefore has to stand before it in the pattern.
  const { outcome, data, found = getAddedAddress(data), error } = await addAddress(client, document, input);
  // An address that was found decides about success, not the outcome. If there is one, its id is
  // returned whatever the outcome says.
  if (!found) throw new AddressFailure(getAddressFailure(outcome, error));
  return found.id;
}

/** Saves an address that Google found, and gives its new id. */
export async function addNewDeliveryAddress(client: Client, location?: LocationResult): Promise<string> {
  // readAddress throws when there is no location, so it has to run before the id is read. The
  // location's id is sent as the Google place id, which the Radar variant leaves out.
  const input = { ...readAddress(location), googlePlaceId: location?.id ?? '' };
  return saveAddress(client, AddDeliveryAddressDocument, input);
}

/** Saves an address that Radar found, and gives its new id. */
export async function addNewDeliveryAddressV2(client: Client, location?: LocationResult): Promise<string> {
  const input = readAddress(location);
  // Stricter than the Google variant. A location with a zip code but no city gets through
  // readAddress with an empty city, and is stopped here before anything is sent.
  if (!input.city || !input.country || !input.state || !input.street) {
    throw new Error('Delivery location is missing required address fields');
  }
  return saveAddress(client, AddDeliveryAddressV2Document, input);
}
