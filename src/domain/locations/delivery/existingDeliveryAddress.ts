import type { Client } from 'urql';

import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { slugify } from '@/common/text/text';
import { checkIfSameFlat, getFlat } from '@/domain/addresses/rules/flats';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import { CustomerAddressesDocument, type CustomerAddressesQuery } from '../documents/DeliveryAddresses.generated';
import type { AddressDetails, DeliveryAddress } from '../LocationResult';

type AddressTexts = Pick<DeliveryAddress, 'street' | 'city' | 'state' | 'zipCode'>;

const getKey = (address: Partial<AddressTexts>) => slugify(formatGoogleAddress(address));

type SavedAddress = AddressTexts & Pick<AddressFragment, 'googlePlaceId' | 'secondaryStreet'>;

/**
 * Finds the saved address at the same door: by its place if Google found it, else by its texts, in which dots, commas
 * and capitals don't count. When the address names a flat, a neighbor's isn't the same.
 */
export function findExistingDeliveryAddress<Saved extends SavedAddress>(
  savedAddresses: readonly Saved[],
  address: Partial<DeliveryAddress>,
): Saved | undefined {
  const { googlePlaceId } = address;
  const flat = getFlat(address);
  return savedAddresses.find(
    (saved) =>
      (googlePlaceId ? saved.googlePlaceId === googlePlaceId : getKey(saved) === getKey(address)) &&
      (!flat || checkIfSameFlat(saved.secondaryStreet, flat)),
  );
}

/** The customer's saved addresses. A guest has none. */
export async function getCustomerDeliveryAddresses(client: Client): Promise<AddressFragment[]> {
  const { data } = await client.query<CustomerAddressesQuery>(
    CustomerAddressesDocument,
    {},
    { requestPolicy: 'cache-first' },
  );
  return data?.currentCustomer?.addresses ?? [];
}

/** Converts a saved address into the form that the search uses. */
export function convertToAddressDetails(address: AddressFragment): AddressDetails {
  return {
    ...address,
    addressId: address.id,
    name: address.name ?? '',
    formattedAddress: formatGoogleAddress(address),
  };
}
