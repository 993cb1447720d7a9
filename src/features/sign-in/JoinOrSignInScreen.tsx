import { useSelector } from '@xstate/react';
import { useIsFocused, useNavigation, useRoute, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';

import { noop } from '@/common/functions/functions';
import { handleHardwareBackButtonPress } from '@/device/handleHardwareBackButtonPress';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { pickAccountData } from '@/domain/identity/accountData';
import { useAzureAuth } from '@/domain/identity/useAzureAuth';
import { useDismissModals, useNavigateBack } from '@/domain/navigation/navigationReset';
import { useRedirectAfterAuthStateChange } from '@/domain/navigation/useRedirectAfterAuthStateChange';
import {
  useHasFailedToFetchCustomerData,
  useIsLoggedIn,
  useIsLoggingIn,
  useSendLoginToAuthMachine,
} from '@/domain/session/authState';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import type { HostedFrameMessageEvent } from '@/plinth/frames';
import { useNoticeBannersStackContext } from '@/plinth/notices';
import { useResponsive } from '@/plinth/theme';
import { removeTokens } from '@/services/identity/storedTokens';
import { useHeaderLeft } from '@/ui/headers/useHeaderLeft';
import { useHeaderRight } from '@/ui/headers/useHeaderRight';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';

import { JoinOrSignInFrameView } from './embedded/JoinOrSignInFrameView';
import type { JoinOrSignInEvent } from './embedded/joinOrSignInSetup';
import { getViewFlags } from './embedded/joinOrSignInStateMachine';
import { useJoinOrSignInService } from './embedded/useJoinOrSignInService';
import { JoinOrSignInErrorView } from './JoinOrSignInErrorView';
import { JoinOrSignInForm } from './join-form/JoinOrSignInForm';

/** The address to open after the sign-in. `useLocalSearchParams` would also decode the parts of that address. */
function useRedirect(): string | undefined {
  const { params } = useRoute();
  return params && 'redirect' in params && typeof params.redirect === 'string' ? params.redirect : undefined;
}

/** Signs a guest in or creates an account, and then opens the address that they wanted. */
export function JoinOrSignInScreen() {
  const redirect = useRedirect();
  const isLoggedIn = useIsLoggedIn();
  const isHybridFlow = useFeatureFlag('dezo-2041-auth-hybrid-flow');
  const leave = useEffectEvent(useRedirectAfterAuthStateChange(true));

  useEffect(() => {
    if (isLoggedIn) leave(redirect);
  }, [isLoggedIn, redirect]);

  // Notices about the sign-in, such as a wrong code, are removed when the guest leaves.
  const { clear } = useNoticeBannersStackContext();
  useEffect(() => clear, [clear]);

  if (isLoggedIn) return null;
  return isHybridFlow ? <JoinOrSignInScreenContentHybridFlow /> : <JoinOrSignInScreenContentEmbeddedFrameFlow />;
}

/** Signs a guest in on the identity provider's page, which is shown inside the screen. */
export function JoinOrSignInScreenContentEmbeddedFrameFlow() {
  const redirect = useRedirect();
  const [frameHeight, setFrameHeight] = useState(0);
  const { states, context, ...joinOrSignIn } = useJoinOrSignIn({ onFrameHeightChange: setFrameHeight });
  const isLoggingIn = useIsLoggingIn();

  const { shouldRedirect, isCreatingAccount } = states;
  const isBusy = states.isSigningIn || isLoggingIn;
  useJoinOrSignScreenHeaderButtons({ isLoading: isBusy || isCreatingAccount });
  useLogInWhenReady(shouldRedirect);
  useTrackEffect('join-or-sign-in.view', { referrer: redirect });

  if (isBusy) return <LoadingAnimation />;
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

/** The embedded sign-in, for the screen that shows it. */
export function useJoinOrSignIn({ onFrameHeightChange }: { onFrameHeightChange: (height: number) => void }) {
  const joinOrSignInService = useJoinOrSignInService();
  const { value, context } = useSelector(joinOrSignInService, (state) => state);
  return {
    states: getViewFlags(value),
    context,
    submitAccountData: (values: CreateAccountInput) =>
      joinOrSignInService.send({ type: 'SUBMIT_ACCOUNT_DATA', input: pickAccountData(values) }),
    handleIncomingMessage: useJoinOrSignInFrameMessages({ joinOrSignInService, onFrameHeightChange }),
    restartAuthenticationFlow: () => joinOrSignInService.send({ type: 'RESTART' }),
  };
}

interface Listeners {
  joinOrSignInService: { send: (event: JoinOrSignInEvent) => void };
  onFrameHeightChange: (height: number) => void;
}

function parseMessage(data: string): FrameMessage {
  try {
    return Object(JSON.parse(data));
  } catch {
    return {};
  }
}

/** Gives the handler for messages from the sign-in page. */
export function useJoinOrSignInFrameMessages({ joinOrSignInService, onFrameHeightChange }: Listeners) {
  return ({ nativeEvent }: HostedFrameMessageEvent) => {
    const message = parseMessage(nativeEvent.data);
    if (message.type === 'BODY_HEIGHT_CHANGE') {
      onFrameHeightChange(typeof message.height === 'number' ? message.height : 0);
    }
    const event = getFrameEvent(message);
    if (event) joinOrSignInService.send(event);
  };
}

type FrameMessage = Readonly<Record<string, unknown>>;

const readText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Converts a message from the sign-in page to the machine's event; undefined for an unknown message. */
function getFrameEvent(message: FrameMessage): JoinOrSignInEvent | undefined {
  const { type } = message;
  const email = readText(message.email);
  const apiAccessToken = readText(message.apiAccessToken);
  switch (type) {
    case 'EMAIL_ADDRESS_LOADED':
    case 'LOG_IN':
    case 'VERIFY_CODE':
      return { type };
    case 'VERIFICATION_CODE_LOADED':
      return { type, email };
    case 'TOKEN_RECEIVED':
      return apiAccessToken
        ? { type, apiAccessToken, apiRefreshToken: readText(message.apiRefreshToken), email }
        : undefined;
    case 'AUTH_ERROR':
      return { type, data: message.reason };
    case 'ERROR':
    case 'SUCCESS':
      return { type, text: readText(message.text) };
    case 'ERROR_INLINE':
      // The page itself shows this text.
      return { type: 'ERROR' };
    case 'DEBUG_INFO':
      return { type, data: message };
  }
}

/** Signs a guest in on the identity provider's pages, which open in the browser above the app. */
export function JoinOrSignInScreenContentHybridFlow() {
  const { state, context, ...azureAuth } = useAzureAuth();
  const isFocused = useIsFocused();
  const isLoggingIn = useIsLoggingIn();
  // An earlier failure to fetch the customer doesn't belong to this sign-in, so it counts only after the redirect.
  const hasFailedToFetchCustomer = useHasFailedToFetchCustomerData() && state.shouldRedirect;
  useLogInWhenReady(state.shouldRedirect);

  const start = useEffectEvent(azureAuth.initializeAuthenticationFlow);
  const reset = useEffectEvent(azureAuth.resetAuthenticationFlow);
  const canStart = isFocused && !isLoggingIn;
  useEffect(() => {
    if (!canStart) return;
    start();
    return () => reset();
  }, [canStart]);

  useEffect(() => {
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
  return <LoadingAnimation />;
}

/** Starts the app's log-in once the order API has signed the customer in, with the address that they wanted. */
function useLogInWhenReady(isReady: boolean): void {
  const redirect = useRedirect();
  const logIn = useEffectEvent(useSendLoginToAuthMachine());

  // A layout effect runs before the screen is drawn, which would briefly show a failure otherwise.
  useLayoutEffect(() => {
    if (isReady) logIn({ postLoginRedirectHref: redirect || '/' });
  }, [isReady, redirect]);
}

export const joinOrSignScreenHeaderButtonsMessages = {
  back: { id: 'ytQENB', defaultMessage: 'Navigate to the previous screen.' },
  close: { id: 'Sl4QTa', defaultMessage: 'Close the current screen.' },
};

const renderNothing = () => null;

/** The header buttons with which a guest leaves the sign-in. While it is being completed, there are none. */
export function useJoinOrSignScreenHeaderButtons({ isLoading }: { isLoading: boolean }): void {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const router = useRouter();
  const navigateBack = useNavigateBack();
  const dismissModals = useDismissModals();
  const { isXS } = useResponsive().currentBreakpoint;

  const close = () => {
    if (router.canDismiss()) dismissModals();
    else router.navigate('/');
  };
  const headerLeft = useHeaderLeft({
    items: [
      {
        key: 'join-or-sign-in-screen-header-back-btn',
        icon: 'IconArrowLeft',
        accessibilityLabel: formatMessage(joinOrSignScreenHeaderButtonsMessages.back),
        onPress: navigateBack,
      },
    ],
  });
  const headerRight = useHeaderRight({
    items: [
      {
        key: 'join-or-sign-in-screen-header-close-btn',
        icon: 'IconClose',
        accessibilityLabel: formatMessage(joinOrSignScreenHeaderButtonsMessages.close),
        onPress: close,
      },
    ],
  });

  const hasButtons = isXS && !isLoading;
  useLayoutEffect(() => {
    navigation.setOptions({
      // With an empty text, the screen reader would find a heading without a name.
      headerTitle: renderNothing,
      headerLeft: hasButtons ? headerLeft : renderNothing,
      headerRight: hasButtons ? headerRight : undefined,
    });
  }, [navigation, hasButtons, headerLeft, headerRight]);

  useEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: !isLoading });
    if (isLoading) return handleHardwareBackButtonPress(() => true);
  }, [navigation, isLoading]);
}
