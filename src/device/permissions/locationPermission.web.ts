import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(state: PermissionState): PermissionResponse {
  const status = state === 'prompt' ? 'undetermined' : state;
  return { status, canAskAgain: status === 'undetermined' };
}

async function read(): Promise<PermissionResponse> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return toResponse(state);
}

/** A browser has no request for the permission alone. It asks the guest when the page asks for the position. */
export const locationPermission: DevicePermission = {
  isAvailable: 'geolocation' in navigator,
  read,
  request: () =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(toResponse('granted')),
        // When the position can't be found, the guest may still have given the permission, so this reads it.
        () => read().then(resolve, reject),
        { maximumAge: Number.POSITIVE_INFINITY, timeout: 10_000 },
      );
    }),
};
