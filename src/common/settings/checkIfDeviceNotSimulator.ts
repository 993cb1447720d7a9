import { isDevice } from 'expo-device';

/** Apart from the other facts of the environment: the browser's package for it is large. */
export function checkIfDeviceNotSimulator(): boolean {
  return isDevice;
}
