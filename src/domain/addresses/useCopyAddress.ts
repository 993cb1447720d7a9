import { setStringAsync } from 'expo-clipboard';

import { attempt } from '@/device/attempt';
import { type NoticeBannerEntry, useNoticeBannersStackContext } from '@/plinth/notices';

/** Gives a function that copies an address, and says so with the banner once it is on the clipboard. */
export function useCopyAddress(banner: NoticeBannerEntry): (address: string) => Promise<void> {
  const { push } = useNoticeBannersStackContext();
  return async (address) => {
    const isCopied = await attempt('Copying an address', async () => {
      if (!(await setStringAsync(address))) throw new Error('The clipboard refused it');
    });
    if (isCopied) push({ ...banner, palette: 'success' }, true);
  };
}
