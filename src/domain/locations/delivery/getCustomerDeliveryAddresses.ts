import type { Client } from 'urql';

import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import { CustomerAddressesDocument, type CustomerAddressesQuery } from '../documents/DeliveryAddresses.generated';

/** The customer's saved addresses. A guest has none. */
export async function getCustomerDeliveryAddresses(client: Client): Promise<AddressFragment[]> {
  const { data } = await client.query<CustomerAddressesQuery>(
    CustomerAddressesDocument,
    {},
    { requestPolicy: 'cache-first' },
  );
  return data?.currentCustomer?.addresses ?? [];
}
