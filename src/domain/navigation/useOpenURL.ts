import { type Href, useRouter } from 'expo-router';

import { logger } from '@/common/logger/logger';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { checkIfInternalUrl } from './addresses';

const log = logger.extend('useOpenURL');

const associatedDomains = getAppAssociatedDomains();

const FAILURE_ID = 'link-failure';

/** Gives a function that opens the app's addresses as screens, and others outside. `errorText` tells a failure. */
export function useOpenURL(): (url: string, errorText?: string) => Promise<void> {
  const router = useRouter();
  const { push, remove } = useNoticeBannersStackContext();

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
    const path = getOwnPath(url);
    const isOpen = path ? tryToNavigate(path) : await tryToOpenUrl(url);
    remove(FAILURE_ID);
    if (!isOpen && errorText) push({ id: FAILURE_ID, text: errorText, palette: 'caution' });
  };
}

/** The path of an address that leads to a screen of the app; undefined for all others. */
export function getOwnPath(url: string): string | undefined {
  const path = formatUniversalURL(url, associatedDomains);
  return checkIfInternalUrl(path) ? path : undefined;
}

/** The sites whose pages are the app's own screens. */
export function getAppAssociatedDomains(): string[] {
  return [new URL(getEnvVars().APP_URL || 'https://order.ostrel.example').host];
}

/** Turns an address of the app, on a site or under its own scheme, into a path. Others stay unchanged. */
export function formatUniversalURL(url: string, associatedDomains: readonly string[]): string {
  const [, ownPath] = /^ostrel-order:\/*(.*)$/i.exec(url) ?? [];
  if (ownPath !== undefined) return `/${ownPath}`;
  if (!/^https?:/i.test(url) || !URL.canParse(url)) return url;
  const { host, pathname, search, hash } = new URL(url);
  return associatedDomains.includes(host) ? `${pathname}${search}${hash}` : url;
}
