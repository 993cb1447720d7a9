import type { Client } from 'urql';

import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { slugify } from '@/common/text/text';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import { CustomerAddressesDocument, type CustomerAddressesQuery } from '../documents/DeliveryAddresses.generated';
import type { AddressDetails, DeliveryAddress } from '../LocationResult';

type AddressTexts = Pick<DeliveryAddress, 'street' | 'city' | 'state' | 'zipCode'>;

const getKey = (address: Partial<AddressTexts>) => slugify(formatGoogleAddress(address));

/** Finds the saved address at the same door. Differences in dots, commas and capitals don't count. */
export function findExistingDeliveryAddress<Saved extends AddressTexts>(
  savedAddresses: readonly Saved[],
  address: Partial<AddressTexts>,
): Saved | undefined {
  return savedAddresses.find((saved) => getKey(saved) === getKey(address));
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
