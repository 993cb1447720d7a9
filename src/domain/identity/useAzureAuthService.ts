import { useActorRef, useSelector } from '@xstate/react';
import { useEffect } from 'react';
import { useClient } from 'urql';
import { type ActorRefFrom, fromPromise } from 'xstate';

import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { authenticate } from '@/services/identity/authenticate';

import { azureAuthMachine } from './azureAuthMachine';
import { signInCustomer } from './signInCustomer';
import { useCreateAccount } from './useCreateAccount';
import { useShouldPreferEphemeralSession } from './useShouldPreferEphemeralSession';

type AzureAuthMachineRef = ActorRefFrom<typeof azureAuthMachine>;

declare module '@/domain/app-state/globalAppState' {
  interface GlobalAppStateRecord {
    azureAuthMachineRef: AzureAuthMachineRef;
  }
}

/** Runs the sign-in in the browser for the life of the caller: its steps outlive the screen that shows them. */
export function useAzureAuthService(): AzureAuthMachineRef {
  const client = useClient();
  const { track } = useTelemetry();
  const createAccount = useCreateAccount();
  const shouldPreferEphemeralSession = useShouldPreferEphemeralSession();
  const isLoggedIn = useIsLoggedIn();

  const machineRef = useActorRef(
    azureAuthMachine.provide({
      actions: {
        onSystemError: (_, { error }) => track('join-or-sign-in.failure', { systemError: String(error) }),
      },
      actors: {
        authenticate: fromPromise(() => authenticate({ shouldPreferEphemeralSession })),
        signIn: fromPromise(({ input }) => signInCustomer({ client, accessToken: input.apiAccessToken })),
        createAccount: fromPromise(({ input }) => createAccount(input)),
      },
    }),
  );

  // This runs here, because the screen may have closed before the customer is fetched. An unfinished sign-in would
  // start again after the next sign-out.
  const isDone = useSelector(machineRef, (state) => state.matches('redirect')) && isLoggedIn;
  useEffect(() => {
    if (isDone) machineRef.send({ type: 'COMPLETE' });
  }, [isDone, machineRef]);

  return machineRef;
}
