import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(permission: NotificationPermission): PermissionResponse {
  const status = permission === 'default' ? 'undetermined' : permission;
  return { status, canAskAgain: status === 'undetermined' };
}

/** `expo-notifications` would crash the page, so this uses the browser's own functions. */
export const pushNotificationPermission: DevicePermission = {
  isAvailable: 'Notification' in globalThis,
  read: async () => toResponse(Notification.permission),
  async request() {
    // Browsers may block a page that asks without a press by the guest.
    const isAsked = navigator.userActivation?.isActive ?? true;
    return toResponse(isAsked ? await Notification.requestPermission() : Notification.permission);
  },
};
