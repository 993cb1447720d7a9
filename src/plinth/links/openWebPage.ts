import { openBrowserAsync } from 'expo-web-browser';

import { attempt } from '@/device/attempt';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';

/** Shows a page over the app, which stays where it was. Other addresses, such as for mail, go to their own app. */
export function openWebPage(url: string): Promise<boolean> {
  return /^https?:/i.test(url) ? attempt('Opening a page', () => openBrowserAsync(url)) : tryToOpenUrl(url);
}
