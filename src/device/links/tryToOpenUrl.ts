import { attempt } from '../attempt';
import { launchUrl } from './launchUrl';

/**
 * Opens an address outside the app, and returns whether that worked. It doesn't ask the platform first: Android says no
 * for every kind that the app's manifest doesn't list, calls and messages included.
 */
export function tryToOpenUrl(url: string): Promise<boolean> {
  return attempt('Opening a link', () => {
    if (!checkIfUrlIsSafe(url)) throw new Error(`Not an address to open: ${url}`);
    return launchUrl(url);
  });
}

/** Web pages, messages and calls, maps, the app stores, and the app's own links. */
const safeSchemes = ['http', 'https', 'mailto', 'tel', 'sms', 'geo', 'maps', 'market', 'itms-apps', 'ostrel-order'];

/** Addresses also come from content and from the order API. This refuses those that would run code or read files. */
function checkIfUrlIsSafe(url: string): boolean {
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(url)?.[1];
  return scheme !== undefined && safeSchemes.includes(scheme.toLowerCase());
}
