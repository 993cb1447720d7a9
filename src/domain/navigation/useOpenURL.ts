import { type Href, useRouter } from 'expo-router';

import { logger } from '@/common/logger/logger';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { checkIfInternalUrl } from './checkIfInternalUrl';
import { formatUniversalURL } from './formatUniversalURL';
import { getAppAssociatedDomains } from './getAppAssociatedDomains';

const log = logger.extend('useOpenURL');
const associatedDomains = getAppAssociatedDomains();

/** Gives a function that opens any address: the app's own as a screen, others outside. The text says when it can't. */
export function useOpenURL(): (url: string, errorText?: string) => Promise<void> {
  const router = useRouter();
  const { push } = useNoticeBannersStackContext();

  function tryToNavigate(path: string): boolean {
    try {
      router.navigate(path as Href);
      return true;
    } catch (error) {
      log.error('Failed to navigate', error);
      return false;
    }
  }

  return async (url, errorText) => {
    const path = formatUniversalURL(url, associatedDomains);
    const isOpen = checkIfInternalUrl(path) ? tryToNavigate(path) : await tryToOpenUrl(url);
    if (!isOpen && errorText) push({ text: errorText, palette: 'caution' });
  };
}
