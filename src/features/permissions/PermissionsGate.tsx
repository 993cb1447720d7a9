/*
 * Holds back the app while a permission primer is due. Two hooks tell whether they are still
 * loading and whether their primer is active, and the children are rendered only when neither is.
 */
import { lazy, type PropsWithChildren, Suspense } from 'react';

import {
  useLocationPermissionPrimer,
  usePushNotificationPermissionPrimer,
} from '@/domain/permissions/permissionPrimers';
import { theme } from '@/plinth/theme';
import { LoadingAnimation } from '@/ui/loading/LoadingAnimation';
import { MissingScreen } from '@/ui/loading/MissingScreen';

import { loadPermissionsPrimer } from './loadPermissionsPrimer';

/**
 * React's lazy needs a default export, so the named one is wrapped. The primer's code is loaded
 * when it is first rendered, so guests without a due primer don't wait for it.
 */
const PermissionsPrimer = lazy(async () => ({ default: (await loadPermissionsPrimer()).PermissionsPrimer }));

const onboarding = { variants: ['A'] };

/** Shows a new guest the primers for notifications and location before the app, if they are due at the start. */
export function PermissionsGate({ children }: PropsWithChildren) {
  const pushPrimer = usePushNotificationPermissionPrimer(onboarding);
  const locationPrimer = useLocationPermissionPrimer(onboarding);

  const loadingView = <LoadingAnimation withNavbarOffset backgroundColor={theme.colors.APP_BACKGROUND} />;
  // Waits for both answers. Otherwise the app could appear for a moment before a primer that turns
  // out to be due.
  if (pushPrimer.isLoading || locationPrimer.isLoading) return loadingView;
  if (!pushPrimer.isPrimerActive && !locationPrimer.isPrimerActive) return children;
  return (
    <Suspense
      fallback={
        <>
          {loadingView}
          <MissingScreen />
        </>
      }
    >
      <PermissionsPrimer pushPrimer={pushPrimer} locationPrimer={locationPrimer} />
    </Suspense>
  );
}
