import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import type { DevicePermission } from './DevicePermission';

export const pushNotificationPermission: DevicePermission = {
  isAvailable: true,
  read: getPermissionsAsync,
  request: () => requestPermissionsAsync(),
};
