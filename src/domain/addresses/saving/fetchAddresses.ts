import type { Client } from '@urql/core';

import { CurrentCustomerDocument, type CurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { askAnew } from '@/order-api/requests';

/** The customer's addresses past the cache, after a change without an answer. Nothing: they can't be read. */
export async function fetchAddresses(client: Client): Promise<readonly AddressFragment[] | undefined> {
  const { data, error } = await askAnew<CurrentCustomerQuery>(client, CurrentCustomerDocument);
  return error ? undefined : data?.currentCustomer?.addresses;
}
