import { attempt } from '../attempt';
import { checkIfUrlIsSafe } from './checkIfUrlIsSafe';
import { launchUrl } from './launchUrl';

/**
 * Opens an address outside the app and tells whether that worked. It doesn't ask the platform first: Android denies
 * being able to open whatever the app's manifest doesn't list, calls and messages included.
 */
export function tryToOpenUrl(url: string): Promise<boolean> {
  return attempt('Opening a link', () => {
    if (!checkIfUrlIsSafe(url)) throw new Error(`Not an address to open: ${url}`);
    return launchUrl(url);
  });
}
