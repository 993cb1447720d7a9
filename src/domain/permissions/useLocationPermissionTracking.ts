import { useEffect } from 'react';

import { locationPermission } from '@/device/permissions/locationPermission';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { datadog } from '@/services/monitoring/datadog';

/** Reports whether the app may know where its guests are, once for each who holds the phone. */
export function useLocationPermissionTracking(): void {
  const { user, track, setCustomerProperty } = useTelemetry();

  // biome-ignore lint/correctness/useExhaustiveDependencies: it is a property of the one who signs in, too
  useEffect(() => {
    locationPermission.read().then(
      ({ status }) => {
        track('location.permission_result', { status });
        setCustomerProperty('location_permission_status', status);
        datadog.addAction('[Location] Permission Result', { status });
      },
      () => {
        // Where the device doesn't tell, there is nothing to report.
      },
    );
  }, [user?.id, track, setCustomerProperty]);
}
