import { lazy, type PropsWithChildren, Suspense } from 'react';

import { useCustomer } from '@/domain/customer/customer';
import { useRadarForegroundTracking, useSyncRadarMarketingPushTags } from '@/domain/notifications/radarNotifications';
import { useIsLoggedIn } from '@/domain/session/authState';
import { use3rdPartyIntegrations } from '@/domain/telemetry/use3rdPartyIntegrations';
import { useIsForceUpdateModeEnabled, useIsMaintenanceModeEnabled } from '@/features/app-updates/UpdateModes';
import { PermissionsGate } from '@/features/permissions/PermissionsGate';

import { AppContent } from './AppContent';
import { LoadingView } from './LoadingView';

const ForceUpdateMode = lazy(async () => ({
  default: (await import('@/features/app-updates/ForceUpdateMode')).ForceUpdateMode,
}));
const MaintenanceMode = lazy(async () => ({
  default: (await import('@/features/app-updates/MaintenanceMode')).MaintenanceMode,
}));

/** Shows the app, or the maintenance or update screen. Outside services learn who the customer is in any case. */
export function App({ children }: PropsWithChildren) {
  const { customer, isFetchingCustomer } = useCustomer();
  const isForceUpdateModeEnabled = useIsForceUpdateModeEnabled();
  const isMaintenanceModeEnabled = useIsMaintenanceModeEnabled();
  const isLoggedIn = useIsLoggedIn();
  const { isRadarReady } = use3rdPartyIntegrations({ customer, isLoggingIn: isFetchingCustomer, isLoggedIn });
  useRadarForegroundTracking({ isReady: isRadarReady });
  useSyncRadarMarketingPushTags({ isReady: isRadarReady });

  if (isForceUpdateModeEnabled || isMaintenanceModeEnabled) {
    return (
      <Suspense fallback={<LoadingView />}>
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
