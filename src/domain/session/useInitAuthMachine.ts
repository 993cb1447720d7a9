import { useActorRef } from '@xstate/react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { authMachine } from './authMachine';
import { fetchCustomer } from './fetchCustomer';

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
