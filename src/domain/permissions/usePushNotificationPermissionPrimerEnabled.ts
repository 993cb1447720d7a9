import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

/** Whether a primer asks to send push notifications. Otherwise nobody would, unless the app asks the device itself. */
export function usePushNotificationPermissionPrimerEnabled(): boolean {
  const variant = useFeatureFlag('DEZO-5256-geofencing-primer-variant');
  return pushNotificationPermission.isAvailable && variant !== 'disabled';
}
