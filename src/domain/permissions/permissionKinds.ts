import type { DevicePermission, PermissionResponse } from '@/device/permissions/DevicePermission';
import { locationPermission } from '@/device/permissions/locationPermission';
import { pushNotificationPermission } from '@/device/permissions/pushNotificationPermission';
import { checkIfPushesCome } from '@/services/messaging/pushMessages';

/** Everything in which the app's permissions differ. */
export interface PermissionKind {
  permission: DevicePermission;
  /** Whether the device has the ability, and the app would keep what the primer promises. */
  checkIfPrimerUsable(): boolean;
  /** Whether the guest has refused it for good, so that no primer could help. */
  checkIfDenied(response: PermissionResponse): boolean;
  /** The storage key of the time until which the primer isn't shown. */
  suppressionKey: string;
  /** The storage key of the last grant, for a permission that may be given for one visit only. */
  grantTypeKey?: string;
  /** The places of the primer, by the variant of the experiment. */
  entryPoints: Readonly<Record<string, string>>;
  events: Readonly<Record<'primerShown' | 'allowTapped' | 'dismissed' | 'granted' | 'denied', string>>;
}

export const permissionKinds = {
  pushNotification: {
    permission: pushNotificationPermission,
    // It promises offers.
    checkIfPrimerUsable: () => pushNotificationPermission.isAvailable && checkIfPushesCome(),
    // Android says "denied" even before the app has asked the guest.
    checkIfDenied: ({ status, canAskAgain }) => status === 'denied' && !canAskAgain,
    suppressionKey: 'ot-push-notification-permissions-primer-suppressed-until',
    entryPoints: { A: 'onboarding', B: 'location-search', C: 'order-confirmation' },
    events: {
      primerShown: 'push_notification_primer_shown',
      allowTapped: 'push_notification_primer_cta_tapped',
      dismissed: 'push_notification_primer_dismissed',
      granted: 'push_permission_granted',
      denied: 'push_permission_denied',
    },
  },
  location: {
    permission: locationPermission,
    checkIfPrimerUsable: () => locationPermission.isAvailable,
    checkIfDenied: ({ status }) => status === 'denied',
    suppressionKey: 'ot-location-permissions-primer-suppressed-until',
    grantTypeKey: 'ot-location-grant-type',
    entryPoints: { A: 'onboarding', B: 'location-search', C: 'location-search' },
    events: {
      primerShown: 'location_primer_shown',
      allowTapped: 'location_primer_cta_tapped',
      dismissed: 'location_primer_dismissed',
      granted: 'location_permission_granted',
      denied: 'location_permission_denied',
    },
  },
} as const satisfies Record<string, PermissionKind>;
