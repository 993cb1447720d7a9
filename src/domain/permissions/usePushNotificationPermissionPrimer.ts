import { permissionKinds } from './permissionKinds';
import { type PermissionPrimer, type PrimerPlacement, usePermissionPrimer } from './usePermissionPrimer';

/** Asks to send push notifications at the caller's place, where the experiment wants a primer there. */
export function usePushNotificationPermissionPrimer(placement: PrimerPlacement): PermissionPrimer {
  return usePermissionPrimer(permissionKinds.pushNotification, placement);
}
