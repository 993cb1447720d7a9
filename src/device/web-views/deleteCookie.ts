import CookieManager from '@preeternal/react-native-cookie-manager';

import { attempt } from '../attempt';

/** Removes a cookie that a page shown in the app has set. */
export async function deleteCookie(name: string, pageUrl: string): Promise<void> {
  await attempt('Deleting a cookie', () => CookieManager.clearByName(pageUrl, name, { iosCookieStore: 'webKit' }));
}
