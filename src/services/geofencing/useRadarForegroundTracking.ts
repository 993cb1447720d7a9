import { useEffect } from 'react';

import { logger } from '@/common/logger/logger';
import { useAppState } from '@/device/useAppState';

import { type RadarEvent, radarClient } from './radar';

const SCOPE = 'RADAR_FOREGROUND_TRACKING';
logger.enable(SCOPE);
export const radarLogger = logger.extend(SCOPE);

interface Handlers {
  /** Called with Radar's status; "ERROR" when there is none. */
  onTrackOnce?: (status: string) => void;
  onGeofenceEvent?: (event: RadarEvent) => void;
}

async function trackOnce({ onTrackOnce, onGeofenceEvent }: Handlers): Promise<void> {
  try {
    const permissionStatus = await radarClient.getPermissionsStatus();
    if (!['GRANTED_FOREGROUND', 'GRANTED_BACKGROUND'].includes(permissionStatus)) {
      radarLogger.info('Location permission not granted', { permissionStatus });
      return;
    }
    const { status, events = [] } = await radarClient.trackOnce();
    radarLogger.info('Track', { status });
    onTrackOnce?.(status);
    for (const event of events) {
      radarLogger.info('Track event', event);
      onGeofenceEvent?.(event);
    }
  } catch (error) {
    radarLogger.error('[RadarForegroundTracking] Track failed', error);
    onTrackOnce?.('ERROR');
  }
}

/** Reports the guest's position to Radar at the start, and each time the app returns to the foreground. */
export function useRadarForegroundTracking({
  isEnabled,
  onTrackOnce,
  onGeofenceEvent,
}: Handlers & { isEnabled: boolean }): void {
  useEffect(() => {
    if (isEnabled) trackOnce({ onTrackOnce, onGeofenceEvent });
  }, [isEnabled, onTrackOnce, onGeofenceEvent]);

  useAppState({ pause: !isEnabled, onVisible: () => trackOnce({ onTrackOnce, onGeofenceEvent }) });
}
