import { Platform } from 'react-native';

import { copyText } from '@/device/copyText';
import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';

/** Gives a link to directions to an address. On an iPhone, only Apple's own map app is sure to be installed. */
export function getLocationAddressGeolocationLink(address: string): string {
  const destination = encodeURIComponent(address);
  return Platform.OS === 'ios'
    ? `https://maps.apple.com/?daddr=${destination}`
    : `https://www.google.com/maps/dir/?api=1&destination=${destination}`;
}

/** Gives a function that copies an address to the clipboard, and then shows the banner. */
export function useCopyAddress(banner: NoticeBannerEntry): (address: string) => Promise<void> {
  const { push } = useNoticeBannersStackContext();
  return async (address) => {
    if (await copyText(address)) push({ ...banner, palette: 'success' }, true);
  };
}
