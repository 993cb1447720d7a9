import type { PropsWithChildren } from 'react';

import { OtaMachineProvider } from '@/domain/app-updates/OtaMachineProvider';
import { useIsLoadingOta } from '@/domain/app-updates/useIsLoadingOta';
import { useStartOtaObserver } from '@/domain/app-updates/useStartOtaObserver';
import { OrderLaunchDarklyProvider } from '@/domain/flags/OrderLaunchDarklyProvider';
import { useLaunchDarkly } from '@/domain/flags/useLaunchDarkly';
import { useLaunchDarklyIntegration } from '@/domain/flags/useLaunchDarklyIntegration';
import { EssentialMachinesProvider } from '@/domain/session/EssentialMachinesProvider';
import { useCustomerData } from '@/domain/session/useCustomerData';
import { useHasLoggedOut } from '@/domain/session/useHasLoggedOut';
import { useIsFirstAuthAttempt } from '@/domain/session/useIsFirstAuthAttempt';
import { useIsLoggingIn } from '@/domain/session/useIsLoggingIn';
import { useSession } from '@/domain/session/useSession';
import { ErrorFallback } from '@/ui/error/ErrorFallback';

import { useAppFonts } from './effects/useAppFonts';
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
