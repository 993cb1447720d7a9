import { useCallback, useEffect, useEffectEvent } from 'react';

import { notificationTaps, type TappedNotification } from '@/device/notificationTaps';
import { useAsyncStorage } from '@/device/storage/storage';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { setRadarMarketingPushSubscribed } from '@/services/geofencing/radar';
import { useRadarForegroundTracking as useRadarTracking } from '@/services/geofencing/useRadarForegroundTracking';
import { useBraze } from '@/services/messaging/BrazeProvider';

import { useNotificationPreferencesState } from './notificationPreferences';

/** The messaging service first has to add the customer to the campaign. The second pair of events needs that. */
const CANVAS_ENTRY_MS = 1000;

function getCanvasId({ data }: TappedNotification): string | undefined {
  const { brazeCanvasId } = Object(data.campaignMetadata);
  return typeof brazeCanvasId === 'string' && brazeCanvasId ? brazeCanvasId : undefined;
}

/** Reports which messages about a nearby restaurant a customer has opened. */
export function useRadarNotificationOpened(): void {
  const isEnabled = useFeatureFlag('DEZO-5018-radar-braze-integration-enabled');
  const isLoggedIn = useIsLoggedIn();
  const { track } = useTelemetry();
  const { logCustomEvent } = useBraze();

  const report = useEffectEvent((notification: TappedNotification) => {
    const brazeCanvasId = getCanvasId(notification);
    if (!isEnabled || !isLoggedIn || !brazeCanvasId) return;
    track('radar.notification.opened', { brazeCanvasId });
    logCustomEvent('radar_notification_opened', { brazeCanvasId });
    setTimeout(() => {
      track('radar.notification.post_open', { brazeCanvasId });
      logCustomEvent('radar_notification_post_open', { brazeCanvasId });
    }, CANVAS_ENTRY_MS);
  });

  useEffect(() => notificationTaps.follow((notification) => report(notification)), []);
}

interface Radar {
  isReady: boolean;
}

/** Reports the guest's position to Radar while the app is open, if geofences are switched on. */
export function useRadarForegroundTracking({ isReady }: Radar): void {
  const isEnabled = useFeatureFlag('DEZO-4898-radar-geofence-enabled');
  const { track } = useTelemetry();
  // The function must stay the same, because Radar looks for the position again whenever it changes.
  const onTrackOnce = useCallback((status: string) => track('radar.track_once', { status }), [track]);
  useRadarTracking({ isEnabled: isEnabled && isReady, onTrackOnce });
}

const SYNCED = 'synced';

/** Tells Radar once per installation whether the customer wants marketing pushes. Changes are sent elsewhere. */
export function useSyncRadarMarketingPushTags({ isReady }: Radar): void {
  const [status, setStatus] = useAsyncStorage('radar_marketing_push_tag_sync_status');
  const isDue = isReady && status !== SYNCED;
  const { loading, preferences, unresolvedCategoriesNames, isMarketingPushEnabled } = useNotificationPreferencesState({
    requestPolicy: 'network-only',
    pause: !isDue,
  });
  // When the order API can't tell the preference now, nothing is sent, and the next start asks again.
  const isKnown = !loading && preferences !== null && !unresolvedCategoriesNames;

  const sync = useEffectEvent(() => {
    setRadarMarketingPushSubscribed(isMarketingPushEnabled);
    setStatus(SYNCED);
  });

  useEffect(() => {
    if (isDue && isKnown) sync();
  }, [isDue, isKnown]);
}
