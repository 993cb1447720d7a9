import { useEffect, useEffectEvent } from 'react';

import { noop } from '@/common/functions/functions';
import { localNotifications } from '@/device/localNotifications';
import { notificationTaps, type TappedNotification } from '@/device/notificationTaps';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useOpenURL } from '@/domain/navigation/useOpenURL';
import { usePushNotificationPermissionPrimerEnabled } from '@/domain/permissions/permissionPrimers';

import { useHandleOrderFeedbackNotifications } from './orderFeedbackNotifications';

localNotifications.showWhileOpen();

/** Lets notifications reach the guest, and the guest reach what they are about. For the app's whole life. */
export function usePushNotifications(): void {
  useBrazePushNotificationsDeepLinking();
  useHandleOrderFeedbackNotifications();
  const isPrimerEnabled = usePushNotificationPermissionPrimerEnabled();
  useEffect(() => {
    if (!isPrimerEnabled) pushNotificationPermission.request().catch(noop);
  }, [isPrimerEnabled]);
}

/** Leads from a tap on a message of the brand to where its link points. */
function useBrazePushNotificationsDeepLinking(): void {
  const openURL = useOpenURL();
  const dismissModals = useDismissModals();

  const open = useEffectEvent(({ data }: TappedNotification) => {
    // The messaging service names the link differently on iPhones.
    const link = data.ab_uri ?? data.uri;
    if (typeof link !== 'string' || !link) return;
    dismissModals();
    openURL(link);
  });

  useEffect(() => notificationTaps.follow((notification) => open(notification)), []);
}
