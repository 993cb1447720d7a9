import { assign, fromPromise, setup } from 'xstate';

import { noop } from '@/common/functions/functions';
import { checkIfNeedToRefreshTokens } from '@/domain/identity/checkIfNeedToRefreshTokens';
import type { NewAccount } from '@/domain/identity/useCreateAccount';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { refreshAccessTokens } from '@/services/identity/refreshTokens';
import { removeTokens, storeEmbeddedFlowTokens } from '@/services/identity/storedTokens';

interface JoinOrSignInContext {
  /** The address, once the page has reported it. */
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
  /** The guest has returned to the app. */
  | { type: 'RETURN' };

function refuse(name: string): () => Promise<never> {
  return () => Promise.reject(new Error(`\`${name}\` service is not provided.`));
}

/** The actions and tasks of the embedded sign-in. */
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
    // The screen replaces these actions. It decides what the guest sees, and what is reported.
    onDebugMessage: noop,
    /** Called to remove the notices of the last attempt. */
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

    /** The next sign-in may be another person's, so the machine forgets this one. */
    forgetPerson: assign({ email: undefined, accessToken: undefined, refreshToken: undefined }),
    /** Not every message of the page names the address, so the known one stays. */
    storeEmail: assign(({ context, event }) => ({ email: ('email' in event && event.email) || context.email })),
    storeToken: assign(({ event }) =>
      event.type === 'TOKEN_RECEIVED' ? { accessToken: event.apiAccessToken, refreshToken: event.apiRefreshToken } : {},
    ),
    storeAccountInput: assign(({ event }) => ('input' in event ? { createAccountInput: event.input } : {})),
    // The machine waits for neither: the next request already uses the storage's new state.
    removeRefreshToken: () => {
      removeTokens().catch(noop);
    },
    storeTokens: ({ context: { refreshToken } }) => {
      storeEmbeddedFlowTokens({ refreshToken }).catch(noop);
    },
  },
});
