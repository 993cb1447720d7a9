import { useEffect } from 'react';

import { locationPermission } from '@/device/permissions/locationPermission';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { datadog } from '@/services/monitoring/datadog';

/** Reports whether the app may read the location, once for each customer or guest. */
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
        // When the device can't tell, nothing is reported.
      },
    );
  }, [user?.id, track, setCustomerProperty]);
}
