/*
 * Derives the screen's flags from the machine's state and nothing else, so the flags can't
 * disagree with it. Several may hold at once: 'verification' sets both isVerificationCodeView and
 * isLoadingVerificationCode, which keeps the code view while it loads.
 */
import type { StateValueFrom } from 'xstate';

import type { joinOrSignInStateMachine } from './joinOrSignInStateMachine';

type State = StateValueFrom<typeof joinOrSignInStateMachine>;

/** What the screen shows in a state of the machine. */
export function getViewFlags(state: State) {
  // The parameter type makes a misspelt state name a compile error.
  const isOneOf = (...states: State[]) => states.includes(state);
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
