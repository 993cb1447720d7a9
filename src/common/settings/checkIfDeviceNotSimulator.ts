import { isDevice } from 'expo-device';

export function checkIfDeviceNotSimulator(): boolean {
  return isDevice;
}
