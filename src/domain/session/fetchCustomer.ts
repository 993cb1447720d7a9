import type { Client } from '@urql/core';

import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';
import { checkIfDidAuthError } from '@/order-api/errors/checkIfDidAuthError';

import { CustomerDocument, type CustomerQuery } from './Session.generated';

/**
 * Asks who is signed in. Out of reach of the API the answer is the customer known from before: only a refusal signs a
 * person out, never a lost network.
 */
export async function fetchCustomer(client: Client): Promise<CustomerDataFragment> {
  const { data, error } = await client
    .query<CustomerQuery>(CustomerDocument, {}, { requestPolicy: 'network-only' })
    .toPromise();
  const isRefused = error && checkIfDidAuthError(error);
  if (!data?.currentCustomer || isRefused) throw new Error('Failed to get customer data!');
  return data.currentCustomer;
}
