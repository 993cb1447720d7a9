import type { Client } from 'urql';

import { getEnvVars } from '@/common/settings/getEnvVars';
import {
  DeliveryLocationByAddressIdDocument,
  type DeliveryLocationByAddressIdQuery,
  DeliveryLocationByAddressV2Document,
  type DeliveryLocationByAddressV2Query,
  DeliveryLocationByAddressWithDisclosureFieldsDocument,
  type DeliveryLocationByAddressWithDisclosureFieldsQuery,
  type DeliveryLocationFragment,
} from '@/domain/addresses/DeliveryLocation.generated';
import { fetchGooglePlacesAddress } from '@/domain/addresses/fetchGooglePlacesAddress';
import type { LocationByAddressInput } from '@/order-api/schemaTypes.generated';

import type { AddressDetails, DeliveryAddress, LocationResult } from '../LocationResult';
import { extractDeliveryLocationDetails, getWithoutNearbyStoreDeliveryLocationDetails } from './deliveryLocationForms';
import { findExistingDeliveryAddress, getCustomerDeliveryAddresses } from './existingDeliveryAddress';

type Answer = ({ __typename: 'Location' } & DeliveryLocationFragment) | { __typename: 'NoValidRestaurants' } | null;

/** Restaurants open, close and change their delivery areas, so the cache isn't used. */
const fresh = { requestPolicy: 'network-only' } as const;

/** The order API takes a zip code as a number, without its leading zeros. Other texts are left out. */
function readZipCode(zipCode: string): number | undefined {
  const zipcode = Number(zipCode);
  return Number.isInteger(zipcode) ? zipcode : undefined;
}

const describePlace = ({ latitude, longitude, street, city, state, zipCode }: DeliveryAddress) => ({
  lat: latitude,
  lon: longitude,
  address1: street,
  city,
  state,
  zipcode: readZipCode(zipCode),
});

/** Finds the saved address that matches this one. With an id, no search is needed. */
async function findSavedAddress(client: Client, address: DeliveryAddress) {
  if (address.addressId) return { id: address.addressId, name: address.name };
  return findExistingDeliveryAddress(await getCustomerDeliveryAddresses(client), address);
}

/** Turns an answer into a location. The order API has two queries for this, with the same answers. */
async function describeAnswer(client: Client, address: DeliveryAddress, answer?: Answer): Promise<LocationResult> {
  if (answer?.__typename === 'NoValidRestaurants') return getWithoutNearbyStoreDeliveryLocationDetails(address);
  if (answer?.__typename !== 'Location') throw new Error('Failed to get delivery location');
  return extractDeliveryLocationDetails(address, answer, await findSavedAddress(client, address));
}

async function askByAddress(client: Client, address: DeliveryAddress, input: LocationByAddressInput) {
  const { data } = await client.query<DeliveryLocationByAddressWithDisclosureFieldsQuery>(
    DeliveryLocationByAddressWithDisclosureFieldsDocument,
    { input },
    fresh,
  );
  return describeAnswer(client, address, data?.locationByAddress);
}

/** Finds the restaurant that delivers to a saved address or to a place that Google suggests. */
export async function getDeliveryLocationByPlaceId({
  client,
  addressDetails,
  googlePlaceId,
  googlePlaceAddress,
}: {
  client: Client;
  addressDetails?: AddressDetails;
  googlePlaceId?: string;
  /** The suggestion's text. It alone names the flat, as Google's places are houses. */
  googlePlaceAddress?: string;
}): Promise<LocationResult | undefined> {
  if (addressDetails) return askByAddress(client, addressDetails, { addressId: addressDetails.addressId });
  if (!googlePlaceId) return undefined;
  const place = await fetchGooglePlacesAddress({ placeId: googlePlaceId, apiKey: getEnvVars().GOOGLE_API_KEY });
  const address = { ...place, formattedAddress: googlePlaceAddress ?? place.formattedAddress };
  return askByAddress(client, address, { ...describePlace(address), googlePlaceId: address.googlePlaceId });
}

/** Finds the restaurant that delivers to an address with known details, such as Radar's suggestions. */
export async function getDeliveryLocationDetailsByAddress({
  client,
  address,
}: {
  client: Client;
  address?: DeliveryAddress;
}): Promise<LocationResult> {
  if (!address) throw new Error('Failed to get delivery location details. No address passed in.');
  if (address.addressId) {
    const input = { addressId: address.addressId };
    const { data } = await client.query<DeliveryLocationByAddressIdQuery>(
      DeliveryLocationByAddressIdDocument,
      { input },
      fresh,
    );
    return describeAnswer(client, address, data?.locationByAddressId);
  }
  const input = describePlace(address);
  const { data } = await client.query<DeliveryLocationByAddressV2Query>(
    DeliveryLocationByAddressV2Document,
    { input },
    fresh,
  );
  return describeAnswer(client, address, data?.locationByAddressV2);
}
