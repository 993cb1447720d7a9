/*
 * Holds its children back until the first screen can be drawn, and shows a loading view or an
 * error until then. The providers for flags, machines and updates stand outside because the inner
 * component reads them through hooks. The session's readiness goes to the hook for the first
 * screen's data, the state of the sign-in and the customer go to the flag service, and the results
 * meet in one condition at the end.
 */
import type { PropsWithChildren } from 'react';

import { OtaMachineProvider, useIsLoadingOta, useStartOtaObserver } from '@/domain/app-updates/OtaMachineProvider';
import {
  OrderLaunchDarklyProvider,
  useLaunchDarkly,
  useLaunchDarklyIntegration,
} from '@/domain/flags/OrderLaunchDarklyProvider';
import { useCustomerData, useHasLoggedOut, useIsFirstAuthAttempt, useIsLoggingIn } from '@/domain/session/authState';
import { EssentialMachinesProvider } from '@/domain/session/EssentialMachinesProvider';
import { useSession } from '@/domain/session/useSession';
import { ErrorFallback } from '@/ui/error/ErrorFallback';

import { useAppFonts } from './effects/useAppFonts';
import { useFirstScreenData } from './effects/useFirstScreenData';
import { useFirstScreenScript } from './effects/useFirstScreenScript';
import { LoadingView } from './LoadingView';

/** Shows no screen until the app knows whether a customer is signed in, and which flags apply. */
export function LaunchGate({ children }: PropsWithChildren) {
  return (
    <OrderLaunchDarklyProvider>
      <EssentialMachinesProvider>
        <OtaMachineProvider>
          <LaunchGateRenderer>{children}</LaunchGateRenderer>
        </OtaMachineProvider>
      </EssentialMachinesProvider>
    </OrderLaunchDarklyProvider>
  );
}

/**
 * Once the app is open, none of these conditions may become false again. That would unmount all screens, and the guest
 * would lose what they were doing.
 */
function LaunchGateRenderer({ children }: PropsWithChildren) {
  const areFontsSettled = useAppFonts();
  const isScreenLoaded = useFirstScreenScript();
  const { sessionReady, sessionError } = useSession();
  useFirstScreenData(sessionReady);
  const isFirstAuthAttempt = useIsFirstAuthAttempt();
  const isLoggingIn = useIsLoggingIn();
  const hasLoggedOut = useHasLoggedOut();
  const customer = useCustomerData() ?? {};
  const { isLaunchDarklyReady, isLaunchDarklyTargetingContextSet } = useLaunchDarkly();
  const isLoadingOta = useIsLoadingOta();
  useLaunchDarklyIntegration({ customer, isLoggingIn, hasLoggedOut });
  useStartOtaObserver();

  // Comes before the check for readiness, so that missing fonts or flags cannot hide the error,
  // and after the hooks, which React needs in the same number on each render.
  if (sessionError) return <ErrorFallback error={sessionError} />;
  // A sign-in closes the gate during the first attempt only. Once `isFirstAuthAttempt` is false,
  // `isLoggingIn` may turn true and this stays true, so a guest who signs in later keeps the
  // screens.
  const isSignedInOrGuest = sessionReady && !(isFirstAuthAttempt && isLoggingIn);
  // A client that is ready may not yet know for whom to evaluate the flags, so both are needed.
  const areFlagsReady = isLaunchDarklyReady && isLaunchDarklyTargetingContextSet;
  const isReady = areFontsSettled && isScreenLoaded && isSignedInOrGuest && areFlagsReady && !isLoadingOta;
  return isReady ? children : <LoadingView />;
}
