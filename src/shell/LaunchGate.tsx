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

/** Holds every screen back until it is clear who has the phone and what the app may do. */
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
 * None of the conditions may turn false again once the app is open: all screens would be gone, and with them what the
 * guest was doing.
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

  if (sessionError) return <ErrorFallback error={sessionError} />;
  const isSignedInOrGuest = sessionReady && !(isFirstAuthAttempt && isLoggingIn);
  const areFlagsReady = isLaunchDarklyReady && isLaunchDarklyTargetingContextSet;
  const isReady = areFontsSettled && isScreenLoaded && isSignedInOrGuest && areFlagsReady && !isLoadingOta;
  return isReady ? children : <LoadingView />;
}
