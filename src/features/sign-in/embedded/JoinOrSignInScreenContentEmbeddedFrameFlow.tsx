/*
 * Turns the state of the sign-in machine into one view at a time. The checks run in order: the
 * loading animation wins over the error view, the error view over the account form, and the frame
 * with the provider's page is what remains. The hooks stand above these early returns, since React
 * needs the same hooks on every render.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { JoinOrSignInErrorView } from '../JoinOrSignInErrorView';
import { JoinOrSignInForm } from '../join-form/JoinOrSignInForm';

import { useLogInWhenReady } from '../useLogInWhenReady';
import { JoinOrSignInFrameView } from './JoinOrSignInFrameView';
import { useJoinOrSignIn } from './useJoinOrSignIn';
import { useJoinOrSignScreenHeaderButtons } from './useJoinOrSignScreenHeaderButtons';

/** Signs a guest in on the identity provider's page, which is shown inside the screen. */
export function JoinOrSignInScreenContentEmbeddedFrameFlow() {
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  // Stays 0 until the page reports its height in a message.
  const [frameHeight, setFrameHeight] = useState(0);
  const { states, context, ...joinOrSignIn } = useJoinOrSignIn({ onFrameHeightChange: setFrameHeight });
  const isLoggingIn = useIsLoggingIn();

  const { shouldRedirect, isCreatingAccount } = states;
  const isBusy = states.isSigningIn || isLoggingIn;
  useJoinOrSignScreenHeaderButtons({ isLoading: isBusy || isCreatingAccount });
  useLogInWhenReady(shouldRedirect);
  useTrackEffect('join-or-sign-in.view', { referrer: redirect });

  if (isBusy) return <LoadingAnimation />;
  // In the redirect state the animation covers the screen while isLoggingIn is true. Once it is
  // false, the guest gets a button that sends the machine back to waiting.
  if (states.isAuthenticationFailed || shouldRedirect) {
    return <JoinOrSignInErrorView onTryAgainButtonPress={joinOrSignIn.restartAuthenticationFlow} />;
  }
  if (states.isFillAccountDataView) {
    return (
      <JoinOrSignInForm
        email={context.email}
        isLoading={isCreatingAccount}
        onSubmit={joinOrSignIn.submitAccountData}
        onSignInUsingDifferentAccount={joinOrSignIn.restartAuthenticationFlow}
      />
    );
  }
  return (
    <JoinOrSignInFrameView
      states={states}
      email={context.email}
      frameHeight={frameHeight}
      onMessage={joinOrSignIn.handleIncomingMessage}
    />
  );
}
