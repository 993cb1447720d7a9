import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(state: PermissionState): PermissionResponse {
  const status = state === 'prompt' ? 'undetermined' : state;
  return { status, canAskAgain: status === 'undetermined' };
}

async function read(): Promise<PermissionResponse> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return toResponse(state);
}

/** A browser asks for the permission when it is asked for the position. */
export const locationPermission: DevicePermission = {
  isAvailable: 'geolocation' in navigator,
  read,
  request: () =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(toResponse('granted')),
        // Also a position that can't be found ends here, with the permission given.
        () => read().then(resolve, reject),
        { maximumAge: Number.POSITIVE_INFINITY, timeout: 10_000 },
      );
    }),
};
