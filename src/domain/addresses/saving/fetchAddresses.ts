import type { Client } from '@urql/core';

import { CurrentCustomerDocument, type CurrentCustomerQuery } from '@/order-api/documents/CurrentCustomer.generated';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';
import { askAnew } from '@/order-api/requests';

/** Reads the customer's addresses past the cache, after a change without an answer. Gives undefined when that fails. */
export async function fetchAddresses(client: Client): Promise<readonly AddressFragment[] | undefined> {
  const { data, error } = await askAnew<CurrentCustomerQuery>(client, CurrentCustomerDocument);
  return error ? undefined : data?.currentCustomer?.addresses;
}

const writtenFields = ['name', 'street', 'secondaryStreet', 'zipCode', 'notes', 'deliveryPreference'] as const;

/** Whether a saved address is the one that the customer wrote. */
export const checkIfAsWritten = (
  address: Pick<AddressFragment, (typeof writtenFields)[number]>,
  written: Pick<AddressFragment, (typeof writtenFields)[number]>,
) => writtenFields.every((field) => (address[field] ?? '') === written[field]);
