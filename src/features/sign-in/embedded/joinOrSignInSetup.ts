import { assign, fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/functions';
import { checkIfNeedToRefreshTokens } from '@/domain/identity/checkIfNeedToRefreshTokens';
import type { NewAccount } from '@/domain/identity/useCreateAccount';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { refreshAccessTokens } from '@/services/identity/refreshTokens';
import { removeTokens, storeEmbeddedFlowTokens } from '@/services/identity/storedTokens';

interface JoinOrSignInContext {
  /** As far as the page has told. */
  email?: string;
  accessToken?: string;
  refreshToken?: string;
  createAccountInput?: CreateAccountInput;
}

export type JoinOrSignInEvent =
  | { type: 'EMAIL_ADDRESS_LOADED' | 'LOG_IN' | 'VERIFY_CODE' | 'RESTART' }
  | { type: 'VERIFICATION_CODE_LOADED'; email?: string }
  | { type: 'TOKEN_RECEIVED'; apiAccessToken: string; apiRefreshToken?: string; email?: string }
  | { type: 'ERROR' | 'SUCCESS'; text?: string }
  | { type: 'AUTH_ERROR' | 'DEBUG_INFO'; data?: unknown }
  | { type: 'SUBMIT_ACCOUNT_DATA'; input: CreateAccountInput }
  /** The person is back in the app. */
  | { type: 'RETURN' };

function refuse(name: string): () => Promise<never> {
  return () => Promise.reject(new Error(`\`${name}\` service is not provided.`));
}

/** What the embedded sign-in can do. */
export const joinOrSignInSetup = setup({
  types: { context: {} as JoinOrSignInContext, events: {} as JoinOrSignInEvent },
  delays: { EMBEDDED_FRAME_LOADING_TIMEOUT: 40_000 },
  actors: {
    signIn: fromPromise<{ hasSignedIn: boolean }, string | undefined>(refuse('signIn')),
    refreshAccessTokens: fromPromise(({ input = '' }: { input?: string }) => refreshAccessTokens(input)),
    createAccount: fromPromise<{ hasCreatedAccount: boolean }, NewAccount>(refuse('createAccount')),
  },
  guards: {
    checkIfNeedToRefreshTokens: ({ context }) => checkIfNeedToRefreshTokens(context.accessToken),
  },
  actions: {
    // The screen decides what a person sees of these, and what is reported.
    onDebugMessage: noop,
    /** What was said of the last attempt is over. */
    onNewAttempt: noop,
    onErrorMessage: noop,
    onSuccessMessage: noop,
    onInitError: noop,
    onInitTimeoutError: noop,
    onVerificationScreenLoadingTimeout: noop,
    onVerificationTimeout: noop,
    onSignInSystemError: noop,
    onRefreshAccessTokensSystemError: noop,
    onCreateAccountSystemError: noop,

    /** Whoever signs in next may be somebody else. */
    forgetPerson: assign({ email: undefined, accessToken: undefined, refreshToken: undefined }),
    /** The page doesn't name the address each time: the one that is known stays. */
    storeEmail: assign(({ context, event }) => ({ email: ('email' in event && event.email) || context.email })),
    storeToken: assign(({ event }) =>
      event.type === 'TOKEN_RECEIVED' ? { accessToken: event.apiAccessToken, refreshToken: event.apiRefreshToken } : {},
    ),
    storeAccountInput: assign(({ event }) => ('input' in event ? { createAccountInput: event.input } : {})),
    // Neither is waited for: the next request already goes by the new state of the storage.
    removeRefreshToken: () => {
      removeTokens().catch(noop);
    },
    storeTokens: ({ context: { refreshToken } }) => {
      storeEmbeddedFlowTokens({ refreshToken }).catch(noop);
    },
  },
});
