import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';

import type { DevicePermission } from './DevicePermission';

/** The permission to see where the guest is while they use the app. */
export const locationPermission: DevicePermission = {
  isAvailable: true,
  read: getForegroundPermissionsAsync,
  request: requestForegroundPermissionsAsync,
};
