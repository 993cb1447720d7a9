import { addHours } from 'date-fns/addHours';
import { isBefore } from 'date-fns/isBefore';
import { useEffect } from 'react';
import type { RequestPolicy } from 'urql';

import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { useGlobalContent } from '@/domain/content/brandContent';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useHasLoggedOut, useIsLoggedIn } from '@/domain/session/authState';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { NotificationType } from '@/order-api/schemaTypes.generated';
import { getContentfulImageUrl } from '@/plinth/images/imageUrls';
import { type LiveActivity, liveActivities } from '@/services/live-activities/liveActivities';

import { useGetOrderStatusNotificationPreferencesQuery } from './NotificationPreferences.generated';

interface Options {
  requestPolicy?: RequestPolicy;
  pause?: boolean;
}

/** How the customer wants to follow an order's progress. Until that is known, all ways are used. */
export function useOrderStatusNotificationPreferences({ requestPolicy, pause = false }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const isFeatureEnabled = useFeatureFlag('DEZO-3674-enable-notification-preference-center');
  const isPaused = pause || !isLoggedIn || !isFeatureEnabled;
  const [{ data, error, fetching }, refetch] = useGetOrderStatusNotificationPreferencesQuery({
    requestPolicy,
    pause: isPaused,
  });
  const category = isLoggedIn && isFeatureEnabled ? data?.getOrderStatusNotificationPreferences : undefined;
  return {
    isPushSubscribed: category?.pushSubscribe ?? true,
    isEmailSubscribed: category?.emailSubscribe ?? true,
    isFeatureEnabled,
    error,
    fetching,
    refetch,
  };
}

/** Whether the order is near enough: live activities last only some hours. */
export function checkIfOrderIsWithinAllowedWindow(wantedTime?: string | null): boolean {
  const time = wantedTime ? ignoreTimezone(wantedTime) : undefined;
  return time !== undefined && isBefore(time, addHours(new Date(), 4));
}

interface TrackedOrder {
  wantedTime: string;
  canTrackOrderStatus: boolean;
}

/** Gives a function that chooses how the customer is notified of an order, with the reason for telemetry. */
export function useNotificationType() {
  const isLiveActivityEnabled = useFeatureFlag('DEZO-3466-braze-live-activities-enabled');
  const { isPushSubscribed, isFeatureEnabled } = useOrderStatusNotificationPreferences({
    requestPolicy: 'cache-first',
  });

  return ({
    wantedTime,
    canTrackOrderStatus,
  }: TrackedOrder): { notificationType?: NotificationType; reason?: string } => {
    const push = (reason: string) => ({ notificationType: NotificationType.Push, reason });
    const status = liveActivities.getStatus();

    if (!canTrackOrderStatus) return { reason: 'Order is not trackable.' };
    if (!isLiveActivityEnabled) return push('Live Activity is disabled.');
    if (status === 'not-supported') return push('Live Activity is not supported.');
    if (status === 'disabled') return push('Live Activity is disabled.');
    if (!checkIfOrderIsWithinAllowedWindow(wantedTime)) return push('Order is not within allowed time window.');
    if (!isFeatureEnabled) return push('Notification Preferences FF is disabled.');
    if (isPushSubscribed) return { notificationType: NotificationType.LiveActivity };
    return { reason: 'Customer disabled order status notifications.' };
  };
}

type StartedOrder = TrackedOrder & Omit<LiveActivity, 'brandIconUrl'>;

/** Gives a function that shows an order as a live activity, where the phone supports that. */
export function useOrderStatusLiveActivity() {
  const { track } = useTelemetry();
  const isEnabled = useFeatureFlag('DEZO-3466-braze-live-activities-enabled');
  const hasBrandIcon = useFeatureFlag('DEZO-5381-order-is-brand-icon-enabled');
  const { brandIcon } = useGlobalContent().fields;
  const iconUrl = hasBrandIcon ? brandIcon?.fields.file?.url : undefined;

  function findObstacle({ canTrackOrderStatus, wantedTime }: StartedOrder): string | undefined {
    const status = liveActivities.getStatus();
    if (status === 'not-supported') return 'UNSUPPORTED_OS';
    if (status === 'disabled') return 'DISABLED_IN_SETTINGS';
    if (!isEnabled) return 'DISABLED_FF';
    if (!canTrackOrderStatus) return 'RESTAURANT_CANNOT_TRACK_ORDER_STATUS';
    return checkIfOrderIsWithinAllowedWindow(wantedTime) ? undefined : 'INCOMPATIBLE_WANTED_TIME';
  }

  async function startOrderStatusLiveActivity(order: StartedOrder): Promise<void> {
    const reason = findObstacle(order);
    track('live_tracking.start-attempt', reason ? { shouldStart: false, reason } : { shouldStart: true });
    if (reason) return;
    const { canTrackOrderStatus: _, ...activity } = order;
    const brandIconUrl = iconUrl && getContentfulImageUrl(iconUrl, { fm: 'png', w: 72, h: 72 });
    await liveActivities.start({ ...activity, brandIconUrl });
  }

  return { startOrderStatusLiveActivity };
}

/** Removes the live activities at a log-out, since the orders belong to the customer. */
export function useCancelLiveActivitiesOnLogout(): void {
  const hasLoggedOut = useHasLoggedOut();
  useEffect(() => {
    if (hasLoggedOut) liveActivities.cancelAll();
  }, [hasLoggedOut]);
}
