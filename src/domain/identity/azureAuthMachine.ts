import { assign, fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/functions';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { browserInteraction } from '@/services/identity/browserInteraction';
import { type AccountData, checkIfShouldHandleRedirectResponse, handleRedirect } from '@/services/identity/redirects';
import { refreshAccessTokens } from '@/services/identity/refreshTokens';
import { removeTokens, storeHybridFlowTokens } from '@/services/identity/storedTokens';

import { checkIfNeedToRefreshTokens } from './checkIfNeedToRefreshTokens';
import type { NewAccount } from './useCreateAccount';

/** What the app knows of the person so far. A new attempt overwrites it step by step. */
export interface AzureAuthContext extends Partial<AccountData> {
  createAccountInput?: CreateAccountInput;
}

type AzureAuthEvent =
  | { type: 'INITIALIZE' | 'RESET' | 'RESTART' | 'COMPLETE' }
  | { type: 'SUBMIT_ACCOUNT_DATA'; input: CreateAccountInput };

function refuse(name: string): () => Promise<never> {
  return () => Promise.reject(new Error(`\`${name}\` is not provided.`));
}

/** Signing in, or joining, on the identity provider's pages in the browser. */
export const azureAuthMachine = setup({
  types: { context: {} as AzureAuthContext, events: {} as AzureAuthEvent },
  actors: {
    handleRedirect: fromPromise(handleRedirect),
    authenticate: fromPromise<AccountData>(refuse('authenticate')),
    signIn: fromPromise<{ hasSignedIn: boolean }, AzureAuthContext>(refuse('signIn')),
    refreshAccessTokens: fromPromise(({ input }: { input: AzureAuthContext }) =>
      refreshAccessTokens(input.apiRefreshToken ?? ''),
    ),
    createAccount: fromPromise<{ hasCreatedAccount: boolean }, NewAccount>(refuse('createAccount')),
  },
  actions: {
    onSystemError: (_, _params: { error: unknown }) => {},
    // The machine waits for neither: the next request already uses the new tokens.
    storeTokens: ({ context: { apiAccessToken, apiRefreshToken } }) => {
      storeHybridFlowTokens({ accessToken: apiAccessToken, refreshToken: apiRefreshToken }).catch(noop);
    },
    removeRefreshToken: () => {
      removeTokens().catch(noop);
    },
    removeActiveInteractionState: browserInteraction.end,
  },
  guards: {
    checkIfNeedToHandleRedirect: checkIfShouldHandleRedirectResponse,
    checkIfNeedToRefreshTokens: ({ context }) => checkIfNeedToRefreshTokens(context.apiAccessToken),
  },
}).createMachine({
  context: {},
  initial: 'waiting',
  states: {
    waiting: {
      on: {
        INITIALIZE: [
          { guard: 'checkIfNeedToHandleRedirect', target: 'handling-redirect' },
          { target: 'authenticating' },
        ],
      },
    },
    restarting: { entry: 'removeRefreshToken', always: 'authenticating' },
    'handling-redirect': {
      invoke: {
        src: 'handleRedirect',
        onDone: [
          {
            guard: ({ event }) => event.output !== undefined,
            target: 'signing-in',
            actions: assign(({ event }) => event.output ?? {}),
          },
          { target: 'authenticating' },
        ],
        onError: {
          target: 'ad-authentication-failed',
          actions: { type: 'onSystemError', params: ({ event }) => event },
        },
      },
    },
    authenticating: {
      on: { RESET: 'waiting' },
      invoke: {
        src: 'authenticate',
        onDone: { target: 'signing-in', actions: assign(({ event }) => event.output) },
        onError: {
          target: 'ad-authentication-failed',
          actions: { type: 'onSystemError', params: ({ event }) => event },
        },
      },
    },
    'ad-authentication-failed': {
      entry: 'removeActiveInteractionState',
      on: { RESET: 'waiting', RESTART: 'restarting' },
    },
    'signing-in': {
      invoke: {
        src: 'signIn',
        input: ({ context }) => context,
        onDone: [
          { guard: ({ event }) => event.output.hasSignedIn, target: 'redirect' },
          { target: 'filling-account-data' },
        ],
        onError: {
          target: 'authentication-failed',
          actions: { type: 'onSystemError', params: ({ event }) => event },
        },
      },
    },
    'authentication-failed': { on: { RESET: 'waiting', RESTART: 'restarting' } },
    'filling-account-data': {
      on: {
        SUBMIT_ACCOUNT_DATA: [
          {
            guard: 'checkIfNeedToRefreshTokens',
            target: 'refreshing-access-tokens',
            actions: assign({ createAccountInput: ({ event }) => event.input }),
          },
          { target: 'creating-account', actions: assign({ createAccountInput: ({ event }) => event.input }) },
        ],
        RESET: 'waiting',
        RESTART: 'restarting',
      },
    },
    'refreshing-access-tokens': {
      invoke: {
        src: 'refreshAccessTokens',
        input: ({ context }) => context,
        onDone: {
          target: 'creating-account',
          actions: assign({ apiAccessToken: ({ event }) => event.output.apiAccessToken }),
        },
        // The old token may still be valid for some minutes. If not, the customer reads the order API's refusal.
        onError: 'creating-account',
      },
    },
    'creating-account': {
      invoke: {
        src: 'createAccount',
        input: ({ context }) => ({
          email: context.email,
          accessToken: context.apiAccessToken,
          input: context.createAccountInput,
        }),
        onDone: [
          { guard: ({ event }) => event.output.hasCreatedAccount, target: 'redirect' },
          { target: 'filling-account-data' },
        ],
        onError: 'filling-account-data',
      },
    },
    redirect: { entry: 'storeTokens', on: { COMPLETE: 'waiting', RESTART: 'restarting' } },
  },
});
