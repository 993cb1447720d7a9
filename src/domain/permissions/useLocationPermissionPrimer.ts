import { permissionKinds } from './permissionKinds';
import { type PermissionPrimer, type PrimerPlacement, usePermissionPrimer } from './usePermissionPrimer';

/** Asks for the guest's location at the caller's place, where the experiment wants a primer there. */
export function useLocationPermissionPrimer(placement: PrimerPlacement): PermissionPrimer {
  return usePermissionPrimer(permissionKinds.location, placement);
}
