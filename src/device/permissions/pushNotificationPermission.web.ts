import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(permission: NotificationPermission): PermissionResponse {
  const status = permission === 'default' ? 'undetermined' : permission;
  return { status, canAskAgain: status === 'undetermined' };
}

/** `expo-notifications` would crash the page. */
export const pushNotificationPermission: DevicePermission = {
  isAvailable: 'Notification' in globalThis,
  read: async () => toResponse(Notification.permission),
  async request() {
    // Browsers hold it against a page that asks out of the blue.
    const isAsked = navigator.userActivation?.isActive ?? true;
    return toResponse(isAsked ? await Notification.requestPermission() : Notification.permission);
  },
};
