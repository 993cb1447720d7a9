import type { Client } from '@urql/core';
import { useActorRef } from '@xstate/react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';
import { checkIfDidAuthError, checkIfUnanswered } from '@/order-api/errors/errorChecks';
import { askNetworkInTime, LONGEST_READ_MS, readCache } from '@/order-api/requests';

import { authMachine } from './authMachine';
import { CustomerDocument, type CustomerQuery } from './Session.generated';

export type AuthMachineRef = ActorRefFrom<typeof authMachine>;

/** Runs the auth machine while the caller is mounted. It always uses the current client, also a later one. */
export function useInitAuthMachine(): AuthMachineRef {
  const client = useClient();
  return useActorRef(
    authMachine.provide({
      actors: { fetchCustomer: fromPromise(({ input }) => fetchCustomer({ client, ...input })) },
    }),
  );
}

/** How long the start waits for a slow API if the phone knows its last session. A later refusal still counts. */
export const START_PATIENCE_MS = 3_000;

interface CustomerRequest {
  client: Client;
  /** Whether the session continues from an earlier run; false after a new sign-in. */
  isOldSession: boolean;
}

/**
 * Fetches the signed-in customer. When the API can't answer in time, an old session keeps the customer from the cache:
 * only a refusal signs a customer out, never a lost network.
 */
export async function fetchCustomer({ client, isOldSession }: CustomerRequest): Promise<CustomerDataFragment> {
  const known = isOldSession ? readCache<CustomerQuery>(client, CustomerDocument) : Promise.resolve(undefined);
  const limitMs = known.then((answer) => (answer?.currentCustomer ? START_PATIENCE_MS : LONGEST_READ_MS));
  const { data, error } = await askNetworkInTime<CustomerQuery>(client, CustomerDocument, { limitMs });
  const isRefused = error !== undefined && checkIfDidAuthError(error);
  // Otherwise the next start without a network would restore this customer from the device.
  if (isRefused) await clearOfflineStorage();
  const answer = checkIfUnanswered(error) && !isRefused ? await known : data;
  if (!answer?.currentCustomer || isRefused) throw new Error('Failed to get customer data!');
  return answer.currentCustomer;
}
