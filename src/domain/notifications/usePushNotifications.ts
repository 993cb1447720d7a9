import { useEffect } from 'react';

import { noop } from '@/common/functions/functions';
import { localNotifications } from '@/device/localNotifications';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { usePushNotificationPermissionPrimerEnabled } from '@/domain/permissions/permissionPrimers';

import { useHandleOrderFeedbackNotifications } from './orderFeedbackNotifications';

localNotifications.showWhileOpen();

/** Lets notifications reach the guest, and the guest reach what they are about. For the app's whole life. */
export function usePushNotifications(): void {
  useHandleOrderFeedbackNotifications();
  const isPrimerEnabled = usePushNotificationPermissionPrimerEnabled();
  useEffect(() => {
    if (!isPrimerEnabled) pushNotificationPermission.request().catch(noop);
  }, [isPrimerEnabled]);
}
