import { Platform } from 'react-native';

/** Directions to an address. Of the apps that draw maps, an iPhone is sure to have only its own. */
export function getLocationAddressGeolocationLink(address: string): string {
  const destination = encodeURIComponent(address);
  return Platform.OS === 'ios'
    ? `https://maps.apple.com/?daddr=${destination}`
    : `https://www.google.com/maps/dir/?api=1&destination=${destination}`;
}
