import { useSelector } from '@xstate/react';
import type { StateValueFrom } from 'xstate';

import { useGlobalAppState } from '@/domain/app-state/globalAppState';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';

import { pickAccountData } from './accountData';
import type { azureAuthMachine } from './azureAuthMachine';

/** The sign-in in the browser, for the screen that shows it. It ends by itself once the customer is signed in. */
export function useAzureAuth() {
  const { azureAuthMachineRef } = useGlobalAppState();
  const machine = useSelector(azureAuthMachineRef, (state) => state);
  const isIn = (...steps: StateValueFrom<typeof azureAuthMachine>[]) => steps.some((step) => machine?.matches(step));

  return {
    context: machine?.context ?? {},
    state: {
      isFillAccountDataStep: isIn('filling-account-data', 'refreshing-access-tokens', 'creating-account'),
      isCreatingNewAccount: isIn('refreshing-access-tokens', 'creating-account'),
      isAuthenticationFailed: isIn('authentication-failed', 'ad-authentication-failed'),
      shouldRedirect: isIn('redirect'),
    },
    initializeAuthenticationFlow: () => azureAuthMachineRef?.send({ type: 'INITIALIZE' }),
    resetAuthenticationFlow: () => azureAuthMachineRef?.send({ type: 'RESET' }),
    restartAuthenticationFlow: () => {
      azureAuthMachineRef?.send({ type: 'RESTART' });
      azureAuthMachineRef?.send({ type: 'INITIALIZE' });
    },
    submitAccountData: (values: CreateAccountInput) =>
      azureAuthMachineRef?.send({ type: 'SUBMIT_ACCOUNT_DATA', input: pickAccountData(values) }),
  };
}
