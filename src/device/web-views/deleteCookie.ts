import CookieManager from '@preeternal/react-native-cookie-manager';

import { attempt } from '../attempt';
import { getPhoneSystem } from '../platform/platform';

const pages = { iosCookieStore: 'webKit' } as const;

/** Removes a cookie that a page shown in the app has set. */
export async function deleteCookie(name: string, pageUrl: string): Promise<void> {
  await attempt('Deleting a cookie', async () => {
    await CookieManager.clearByName(pageUrl, name, pages);
    if (getPhoneSystem() !== 'ios') return;
    // Before the app has shown a page, an iPhone finds no cookie of earlier starts, but it can delete them all.
    const found = await CookieManager.getAllAsArray(pages);
    if (found.length === 0) await CookieManager.clearAll(pages);
  });
}
