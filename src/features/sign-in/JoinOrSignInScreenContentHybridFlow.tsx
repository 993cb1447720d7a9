/*
 * Drives the browser sign-in from the screen's focus: it starts the flow when the screen is
 * focused and no log-in is running, and resets it when either changes or the screen unmounts. Once
 * the flow asks for a redirect, the app's own log-in takes over and fetches the customer. If that
 * fails, the stored tokens are removed and the error view offers a restart.
 */
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { noop } from '@/common/functions/noop';
import { useAzureAuth } from '@/domain/identity/useAzureAuth';
import { useHasFailedToFetchCustomerData } from '@/domain/session/useHasFailedToFetchCustomerData';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import { removeTokens } from '@/services/identity/removeTokens';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { JoinOrSignInErrorView } from './JoinOrSignInErrorView';
import { JoinOrSignInForm } from './join-form/JoinOrSignInForm';
import { useLogInWhenReady } from './useLogInWhenReady';

/** Signs a guest in on the identity provider's pages, which open in the browser above the app. */
export function JoinOrSignInScreenContentHybridFlow() {
  const { state, context, ...azureAuth } = useAzureAuth();
  const isFocused = useIsFocused();
  const isLoggingIn = useIsLoggingIn();
  // That the app couldn't fetch a customer earlier is no failure of this sign-in.
  const hasFailedToFetchCustomer = useHasFailedToFetchCustomerData() && state.shouldRedirect;
  useLogInWhenReady(state.shouldRedirect);

  // As effect events, these call the newest functions without being dependencies. A new function
  // on a later render therefore doesn't restart the flow.
  const start = useEffectEvent(azureAuth.initializeAuthenticationFlow);
  const reset = useEffectEvent(azureAuth.resetAuthenticationFlow);
  const canStart = isFocused && !isLoggingIn;
  useEffect(() => {
    if (!canStart) return;
    start();
    return () => reset();
  }, [canStart]);

  useEffect(() => {
    // A failed removal is ignored, as the guest sees the error view either way.
    if (hasFailedToFetchCustomer) removeTokens().catch(noop);
  }, [hasFailedToFetchCustomer]);

  if (state.isFillAccountDataStep) {
    return (
      <JoinOrSignInForm
        email={context.email}
        isLoading={state.isCreatingNewAccount}
        onSubmit={azureAuth.submitAccountData}
        onSignInUsingDifferentAccount={azureAuth.restartAuthenticationFlow}
      />
    );
  }
  if (state.isAuthenticationFailed || hasFailedToFetchCustomer) {
    return <JoinOrSignInErrorView onTryAgainButtonPress={azureAuth.restartAuthenticationFlow} />;
  }
  // This also covers the time when the browser is open and when the log-in is running.
  return <LoadingAnimation />;
}
