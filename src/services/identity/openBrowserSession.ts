import { openAuthSessionAsync } from 'expo-web-browser';

import type { BrowserSessionResult } from './BrowserSessionResult';

interface Options {
  /** Shares no cookies with the phone's browser, where the phone knows such a session. */
  preferEphemeralSession?: boolean;
}

/** Shows a page of the identity provider until it leads back to the app. */
export function openBrowserSession(url: string, returnUrl: string, options?: Options): Promise<BrowserSessionResult> {
  return openAuthSessionAsync(url, returnUrl, options);
}
