import type { Client } from '@urql/core';

import { CurrentCustomerDocument, type CurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { askNetworkInTime } from '@/order-api/requests';

/** The customer's addresses past the cache, after a change without an answer. Nothing: they can't be read. */
export async function fetchAddresses(client: Client): Promise<readonly AddressFragment[] | undefined> {
  const question = { variables: { reader: 'lost-answer' } };
  const { data, error } = await askNetworkInTime<CurrentCustomerQuery>(client, CurrentCustomerDocument, question);
  return error ? undefined : data?.currentCustomer?.addresses;
}
