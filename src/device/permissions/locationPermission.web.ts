import type { DevicePermission, PermissionResponse } from './DevicePermission';

function toResponse(state: PermissionState): PermissionResponse {
  const status = state === 'prompt' ? 'undetermined' : state;
  return { status, canAskAgain: status === 'undetermined' };
}

async function read(): Promise<PermissionResponse> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return toResponse(state);
}

/** How long the app waits for the guest's answer. The browser's own `timeout` begins only with that answer. */
const PATIENCE_MS = 10_000;

/** A browser has no request for the permission alone. It asks the guest when the page asks for the position. */
export const locationPermission: DevicePermission = {
  isAvailable: 'geolocation' in navigator,
  read,
  async request() {
    const isFound = await new Promise<boolean>((resolve) => {
      setTimeout(() => resolve(false), PATIENCE_MS);
      navigator.geolocation.getCurrentPosition(
        () => resolve(true),
        () => resolve(false),
        { maximumAge: Number.POSITIVE_INFINITY, timeout: PATIENCE_MS },
      );
    });
    // When the position can't be found, the guest may still have given the permission, so this reads it.
    return isFound ? toResponse('granted') : read();
  },
};
