import type { Client } from 'urql';

import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import {
  ActiveCartDeliveryDetailsDocument,
  type ActiveCartDeliveryDetailsQuery,
} from '../documents/DeliveryAddresses.generated';
import type { LocationResult } from '../LocationResult';
import { askForRecentOrders } from '../search/askForRecentOrders';
import { convertToAddressDetails } from './convertToAddressDetails';
import { getCustomerDeliveryAddresses } from './getCustomerDeliveryAddresses';
import { getDeliveryLocationByPlaceId } from './getDeliveryLocation';

async function getActiveCartAddress(client: Client): Promise<AddressFragment | null | undefined> {
  const { data } = await client.query<ActiveCartDeliveryDetailsQuery>(
    ActiveCartDeliveryDetailsDocument,
    {},
    { requestPolicy: 'cache-first' },
  );
  return data?.cart?.deliveryOrderDetail?.address;
}

/** The saved address of the newest delivery whose address is still saved. */
async function getLastOrderAddress(client: Client, addresses: readonly AddressFragment[]) {
  for (const { deliveryOrderDetail } of await askForRecentOrders(client, 'cache-first')) {
    const address = addresses.find(({ id }) => id === deliveryOrderDetail?.address?.id);
    if (address) return address;
  }
  return undefined;
}

/** Where the customer most likely wants a delivery: to the bag's address, the last one they dealt with, or the first. */
export async function getDefaultDeliveryLocation({
  client,
  lastInteractedStoreAddressId = '',
}: {
  client: Client;
  lastInteractedStoreAddressId?: string;
}): Promise<LocationResult | undefined> {
  let address = await getActiveCartAddress(client);
  if (!address) {
    const addresses = await getCustomerDeliveryAddresses(client);
    // Without saved addresses this may be a guest, who must not be asked for past orders.
    if (addresses.length === 0) return undefined;
    address =
      addresses.find(({ id }) => id === lastInteractedStoreAddressId) ??
      (await getLastOrderAddress(client, addresses)) ??
      addresses[0];
  }
  return getDeliveryLocationByPlaceId({ client, addressDetails: address && convertToAddressDetails(address) });
}
