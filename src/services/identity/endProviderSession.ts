import type { BrowserSessionResult } from './BrowserSessionResult';
import { config } from './config';
import { openBrowserSession } from './openBrowserSession';
import { storedSecrets } from './storedTokens';

/** Signs the browser out at the identity provider, and returns to an address of the app. */
export async function endProviderSession(returnUrl: string): Promise<BrowserSessionResult> {
  const url = `${config.discovery.endSessionEndpoint}?post_logout_redirect_uri=${returnUrl}`;
  const result = await openBrowserSession(url, returnUrl);
  if (result.type === 'success') await storedSecrets.write(config.hybridFlowHasActiveAccountStorageKey, null);
  return result;
}
