import type { Client } from 'urql';

import { type AddAddressV2Input, DeliveryPreferenceType } from '@/order-api/schemaTypes.generated';

import {
  AddDeliveryAddressDocument,
  type AddDeliveryAddressMutation,
  AddDeliveryAddressV2Document,
  type AddDeliveryAddressV2Mutation,
  type AddedAddressFragment,
} from '../documents/DeliveryAddresses.generated';
import type { LocationResult } from '../LocationResult';

/** Refuses an address that nobody could deliver to. */
function readAddress(location?: LocationResult): AddAddressV2Input {
  if (!location?.restaurantSlug) throw new Error('Delivery location was not provided');
  if (!location.zipCode) throw new Error('Delivery location does not have a zip code');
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

function readId(result?: AddedAddressFragment | null): string {
  if (result?.__typename !== 'AddAddressSuccess') throw new Error('Failed to add new delivery address');
  return result.address.id;
}

/** Saves an address that Google found, and gives its new id. */
export async function addNewDeliveryAddress(client: Client, location?: LocationResult): Promise<string> {
  const input = { ...readAddress(location), googlePlaceId: location?.id ?? '' };
  const { data } = await client.mutation<AddDeliveryAddressMutation>(AddDeliveryAddressDocument, { input });
  return readId(data?.addAddress);
}

/** Saves one that Radar found. */
export async function addNewDeliveryAddressV2(client: Client, location?: LocationResult): Promise<string> {
  const input = readAddress(location);
  if (!input.city || !input.country || !input.state || !input.street) {
    throw new Error('Delivery location is missing required address fields');
  }
  const { data } = await client.mutation<AddDeliveryAddressV2Mutation>(AddDeliveryAddressV2Document, { input });
  return readId(data?.addAddressV2);
}
