import { openAuthSessionAsync } from 'expo-web-browser';

import type { BrowserSessionResult } from './BrowserSessionResult';

interface Options {
  /** Opens a session without the cookies of the phone's browser, if the phone supports that. */
  preferEphemeralSession?: boolean;
}

/** Shows a page of the identity provider until it leads back to the app. */
export function openBrowserSession(url: string, returnUrl: string, options?: Options): Promise<BrowserSessionResult> {
  return openAuthSessionAsync(url, returnUrl, options);
}
