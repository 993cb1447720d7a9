import { addNetworkStateListener } from 'expo-network';

let subscription: { remove: () => void } | undefined;

/** Calls back whenever the device is online again. There is one callback: a new one replaces the last. */
export function onReconnect(callback: () => void): void {
  subscription?.remove();
  subscription = addNetworkStateListener(({ isInternetReachable }) => {
    if (isInternetReachable) callback();
  });
}
