/*
 * Guides a sign-in from the loading page through the address and the code to a token, then to
 * 'redirect', by way of the account form if the order API doesn't know the person. A token that
 * arrives in 'waiting' skips the address and code steps. The context carries the address, tokens
 * and form data between the states. The three states that wait for the page fail after 40 seconds;
 * those in which the guest types have no limit. EMAIL_ADDRESS_LOADED is handled at the root, so it
 * abandons whatever step is running.
 */
import { assign, type StateValueFrom } from 'xstate';

import { joinOrSignInSetup } from './joinOrSignInSetup';

/** Follows the identity provider's page, which signs a person in inside a frame, and makes an account for a new one. */
export const joinOrSignInStateMachine = joinOrSignInSetup.createMachine({
  id: 'join-or-sign-in-state-machine',
  context: {},
  initial: 'waiting',
  on: {
    EMAIL_ADDRESS_LOADED: { target: '.entering-email-address', actions: 'forgetPerson' },
    DEBUG_INFO: { actions: 'onDebugMessage' },
  },
  states: {
    waiting: {
      entry: ['removeRefreshToken', 'forgetPerson'],
      on: {
        TOKEN_RECEIVED: { target: 'signing-in', actions: ['storeToken', 'storeEmail'] },
        AUTH_ERROR: { target: 'authentication-failed', actions: 'onInitError' },
        // A phone pauses the page while the guest looks for the code in another app, so the time limit starts again.
        RETURN: { target: 'waiting', reenter: true },
      },
      after: {
        EMBEDDED_FRAME_LOADING_TIMEOUT: { target: 'authentication-failed', actions: 'onInitTimeoutError' },
      },
    },
    'entering-email-address': {
      on: {
        LOG_IN: 'verification-code-loading',
        VERIFICATION_CODE_LOADED: { target: 'entering-verification-code', actions: 'storeEmail' },
      },
    },
    'verification-code-loading': {
      entry: 'onNewAttempt',
      on: {
        VERIFICATION_CODE_LOADED: { target: 'entering-verification-code', actions: 'storeEmail' },
        ERROR: { target: 'entering-email-address', actions: 'onErrorMessage' },
        RETURN: { target: 'verification-code-loading', reenter: true },
      },
      after: {
        EMBEDDED_FRAME_LOADING_TIMEOUT: {
          target: 'authentication-failed',
          actions: 'onVerificationScreenLoadingTimeout',
        },
      },
    },
    'entering-verification-code': {
      on: {
        VERIFY_CODE: 'verification',
        ERROR: { actions: 'onErrorMessage' },
        SUCCESS: { actions: 'onSuccessMessage' },
      },
    },
    verification: {
      entry: 'onNewAttempt',
      on: {
        ERROR: { target: 'entering-verification-code', actions: 'onErrorMessage' },
        SUCCESS: { actions: 'onSuccessMessage' },
        TOKEN_RECEIVED: { target: 'signing-in', actions: ['storeToken', 'storeEmail'] },
        RETURN: { target: 'verification', reenter: true },
      },
      after: {
        EMBEDDED_FRAME_LOADING_TIMEOUT: { target: 'authentication-failed', actions: 'onVerificationTimeout' },
      },
    },
    'signing-in': {
      invoke: {
        src: 'signIn',
        // Both ways into this state run storeToken on the transition, before the service starts,
        // so the token is already in the context. An answer of false is no failure: it leads to
        // the account form, and only a rejected promise ends in 'authentication-failed'.
        input: ({ context }) => context.accessToken,
        onDone: [
          { guard: ({ event }) => event.output.hasSignedIn, target: 'redirect' },
          { target: 'filling-account-data' },
        ],
        onError: { target: 'authentication-failed', actions: 'onSignInSystemError' },
      },
    },
    'filling-account-data': {
      on: {
        SUBMIT_ACCOUNT_DATA: [
          {
            guard: 'checkIfNeedToRefreshTokens',
            target: 'refreshing-access-tokens',
            actions: 'storeAccountInput',
          },
          { target: 'creating-account', actions: 'storeAccountInput' },
        ],
        RESTART: 'waiting',
      },
    },
    'refreshing-access-tokens': {
      invoke: {
        src: 'refreshAccessTokens',
        // May be undefined, as the page can send an access token alone. Success replaces only the
        // access token in the context and failure changes nothing, so 'creating-account' uses
        // whichever access token it finds there.
        input: ({ context }) => context.refreshToken,
        onDone: {
          target: 'creating-account',
          actions: assign({ accessToken: ({ event }) => event.output.apiAccessToken }),
        },
        // The old token may still be valid for some minutes. If it isn't, the form keeps what the guest has typed.
        onError: { target: 'creating-account', actions: 'onRefreshAccessTokensSystemError' },
      },
    },
    'creating-account': {
      entry: 'onNewAttempt',
      invoke: {
        src: 'createAccount',
        // Takes the form data out of the context under the name input and passes on all the rest,
        // giving { email, accessToken, refreshToken, input }. A field added to the context
        // therefore reaches createAccount too. The form data was stored on leaving
        // 'filling-account-data', so it is there with or without a refresh in between.
        input: ({ context: { createAccountInput: input, ...person } }) => ({ ...person, input }),
        onDone: [
          { guard: ({ event }) => event.output.hasCreatedAccount, target: 'redirect' },
          { target: 'filling-account-data' },
        ],
        onError: { target: 'filling-account-data', actions: 'onCreateAccountSystemError' },
      },
    },
    'authentication-failed': { on: { RESTART: 'waiting' } },
    redirect: { entry: 'storeTokens', on: { RESTART: 'waiting' } },
  },
});

/**
 * Follows the machine's definition, so renaming a state there makes the old name below a compile
 * error.
 */
type State = StateValueFrom<typeof joinOrSignInStateMachine>;

/** What the screen shows in a state of the machine. */
export function getViewFlags(state: State) {
  const isOneOf = (...states: State[]) => states.includes(state);
  // The account form counts as shown during the refresh and the creation too, so it isn't replaced
  // while the request runs.
  return {
    isLoadingEmailAddress: isOneOf('waiting'),
    isEmailAddressView: isOneOf('waiting', 'entering-email-address', 'verification-code-loading'),
    isLoadingVerificationCode: isOneOf('verification-code-loading', 'verification'),
    isVerificationCodeView: isOneOf('entering-verification-code', 'verification'),
    isSigningIn: isOneOf('signing-in'),
    isFillAccountDataView: isOneOf('filling-account-data', 'refreshing-access-tokens', 'creating-account'),
    isCreatingAccount: isOneOf('refreshing-access-tokens', 'creating-account'),
    isAuthenticationFailed: isOneOf('authentication-failed'),
    shouldRedirect: isOneOf('redirect'),
  };
}
