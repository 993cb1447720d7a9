import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(permission: NotificationPermission): PermissionResponse {
  const status = permission === 'default' ? 'undetermined' : permission;
  return { status, canAskAgain: status === 'undetermined' };
}

/** `expo-notifications` would crash the page. */
export const pushNotificationPermission: DevicePermission = {
  isAvailable: 'Notification' in globalThis,
  read: async () => toResponse(Notification.permission),
  request: async () => toResponse(await Notification.requestPermission()),
};
