import { useEffect, useEffectEvent } from 'react';

import { noop } from '@/common/functions/functions';
import { localNotifications } from '@/device/localNotifications';
import { notificationTaps, type TappedNotification } from '@/device/notificationTaps';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { getOwnPath, useOpenURL } from '@/domain/navigation/useOpenURL';
import { usePushNotificationPermissionPrimerEnabled } from '@/domain/permissions/permissionPrimers';

import { useHandleOrderFeedbackNotifications } from './orderFeedbackNotifications';

localNotifications.showWhileOpen();

/** Shows notifications, and opens the right screen when the guest taps one. It runs as long as the app. */
export function usePushNotifications(): void {
  useBrazePushNotificationsDeepLinking();
  useHandleOrderFeedbackNotifications();
  const isPrimerEnabled = usePushNotificationPermissionPrimerEnabled();
  useEffect(() => {
    if (!isPrimerEnabled) pushNotificationPermission.request().catch(noop);
  }, [isPrimerEnabled]);
}

/** Opens the link of a brand message that the guest has tapped. */
function useBrazePushNotificationsDeepLinking(): void {
  const openURL = useOpenURL();
  const dismissModals = useDismissModals();

  const open = useEffectEvent(({ data }: TappedNotification) => {
    if (typeof data.uri !== 'string' || !data.uri) return;
    // Another site opens beside the app, which stays as it is.
    if (getOwnPath(data.uri)) dismissModals();
    openURL(data.uri);
  });

  useEffect(() => notificationTaps.follow((notification) => open(notification)), []);
}
