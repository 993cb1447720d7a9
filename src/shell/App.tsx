/*
 * Chooses between the app's content and two screens that block it. The hooks for outside services
 * run before that choice, so they work in either branch. The blocking screens live in scripts of
 * their own, which are requested right after the first mount, so that a later switch does not
 * depend on the network.
 */
import { lazy, type PropsWithChildren, Suspense, useEffect } from 'react';

import { useCustomer } from '@/domain/customer/customer';
import { useRadarForegroundTracking, useSyncRadarMarketingPushTags } from '@/domain/notifications/radarNotifications';
import { useIsLoggedIn } from '@/domain/session/authState';
import { use3rdPartyIntegrations } from '@/domain/telemetry/use3rdPartyIntegrations';
import { useIsForceUpdateModeEnabled, useIsMaintenanceModeEnabled } from '@/features/app-updates/UpdateModes';
import { PermissionsGate } from '@/features/permissions/PermissionsGate';
import { MissingScreen } from '@/ui/loading/MissingScreen';

import { AppContent } from './AppContent';
import { LoadingView } from './LoadingView';

/**
 * The early load and `lazy` share these functions. A module that has been imported once is kept,
 * so the second call gets it without another download.
 */
const loadForceUpdateMode = () => import('@/features/app-updates/ForceUpdateMode');
const loadMaintenanceMode = () => import('@/features/app-updates/MaintenanceMode');
/**
 * `lazy` expects a module with a default export, so the named one is wrapped.
 */
const ForceUpdateMode = lazy(async () => ({ default: (await loadForceUpdateMode()).ForceUpdateMode }));
const MaintenanceMode = lazy(async () => ({ default: (await loadMaintenanceMode()).MaintenanceMode }));

/** Shows the app, or the maintenance or update screen. Outside services learn who the customer is in any case. */
export function App({ children }: PropsWithChildren) {
  const { customer, isFetchingCustomer } = useCustomer();
  const isForceUpdateModeEnabled = useIsForceUpdateModeEnabled();
  const isMaintenanceModeEnabled = useIsMaintenanceModeEnabled();
  const isLoggedIn = useIsLoggedIn();
  const { isRadarReady } = use3rdPartyIntegrations({ customer, isLoggingIn: isFetchingCustomer, isLoggedIn });
  // Hooks cannot be called conditionally, so readiness goes in as an argument here and in the next
  // call.
  useRadarForegroundTracking({ isReady: isRadarReady });
  useSyncRadarMarketingPushTags({ isReady: isRadarReady });

  useEffect(() => {
    // When an open app needs these, the host may be out of reach, or no longer have this version's scripts.
    loadForceUpdateMode();
    loadMaintenanceMode();
  }, []);

  // The update screen wins when both modes are on. If a mode comes on while the app is open, the
  // content below is unmounted and loses its component state.
  if (isForceUpdateModeEnabled || isMaintenanceModeEnabled) {
    return (
      <Suspense
        fallback={
          <>
            <LoadingView />
            <MissingScreen />
          </>
        }
      >
        {isForceUpdateModeEnabled ? <ForceUpdateMode /> : <MaintenanceMode />}
      </Suspense>
    );
  }
  return (
    <PermissionsGate>
      <AppContent>{children}</AppContent>
    </PermissionsGate>
  );
}
