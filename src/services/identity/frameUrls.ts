import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';

import { getProviderSettings, ORDER_APP_VERSION_SEARCH_PARAM } from './config';

const SCOPE = 'GET_AZURE_AUTH_FRAME_URL';

const log = logger.extend(SCOPE);

logger.enable(SCOPE);

/** The address of one of the identity provider's pages, with the app's version; empty when the build has none. */
function getFrameUrl(setting: 'AZURE_AD_EMBEDDED_AUTH_URL' | 'AZURE_AD_EMBEDDED_AUTH_LOGOUT_URL'): string {
  const page = getProviderSettings()[setting];
  if (page === undefined) {
    log.error(`\`${setting}\` is not provided`);
    return '';
  }
  try {
    const url = new URL(page);
    url.searchParams.append(ORDER_APP_VERSION_SEARCH_PARAM, getAppVersion());
    // The provider doesn't know its pages by an address with a slash before the query.
    return url.toString().replace('/?', '?');
  } catch {
    log.error(`\`${setting}\` is no address`);
    return '';
  }
}

/** The sign-in page that the embedded flow shows in a web frame. */
export function getAzureAuthEmbeddedFrameUrl(): string {
  return getFrameUrl('AZURE_AD_EMBEDDED_AUTH_URL');
}

/** The page that ends the provider's session of the embedded sign-in. It opens in an invisible frame. */
export function getAzureAuthEmbeddedFrameLogoutUrl(): string {
  return getFrameUrl('AZURE_AD_EMBEDDED_AUTH_LOGOUT_URL');
}
