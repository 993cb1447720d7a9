import type { Client } from '@urql/core';
import { useActorRef } from '@xstate/react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { clearOfflineStorage } from '@/order-api/cache/storage/offlineStorage';
import type { CustomerDataFragment } from '@/order-api/documents/CustomerData.generated';
import { checkIfDidAuthError } from '@/order-api/errors/errorChecks';
import { askNetworkInTime, LONGEST_READ_MS, readCache } from '@/order-api/requests';

import { authMachine } from './authMachine';
import { CustomerDocument, type CustomerQuery } from './Session.generated';

export type AuthMachineRef = ActorRefFrom<typeof authMachine>;

/** Runs the auth machine for the life of the caller. It asks the client in use, also after that was replaced. */
export function useInitAuthMachine(): AuthMachineRef {
  const client = useClient();
  return useActorRef(
    authMachine.provide({
      actors: { fetchCustomer: fromPromise(({ input }) => fetchCustomer({ client, ...input })) },
    }),
  );
}

/** On a phone that knows a last session, a slow API holds up the start no longer: a later refusal will tell. */
export const START_PATIENCE_MS = 3_000;

interface CustomerRequest {
  client: Client;
  /** Whether the session goes on from an earlier run, and not a new person has signed in. */
  isOldSession: boolean;
}

/**
 * Asks who is signed in. When the API can't tell in time, an old session is still that of the customer whom the cache
 * knows: only a refusal signs a person out, never a lost network.
 */
export async function fetchCustomer({ client, isOldSession }: CustomerRequest): Promise<CustomerDataFragment> {
  const known = isOldSession ? readCache<CustomerQuery>(client, CustomerDocument) : Promise.resolve(undefined);
  const limitMs = known.then((answer) => (answer?.currentCustomer ? START_PATIENCE_MS : LONGEST_READ_MS));
  const { data, error } = await askNetworkInTime<CustomerQuery>(client, CustomerDocument, { limitMs });
  const isRefused = error !== undefined && checkIfDidAuthError(error);
  // A start without a network would take the phone for theirs again.
  if (isRefused) await clearOfflineStorage();
  const answer = error && !isRefused ? await known : data;
  if (!answer?.currentCustomer || isRefused) throw new Error('Failed to get customer data!');
  return answer.currentCustomer;
}
