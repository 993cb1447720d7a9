import { isDevice } from 'expo-device';

/** This is in a file of its own, because the browser's package for it is large. */
export function checkIfDeviceNotSimulator(): boolean {
  return isDevice;
}
