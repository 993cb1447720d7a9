import { getLinkingURL } from 'expo-linking';

import { config } from './config';

/** Whether the identity provider's response has opened the app, because the phone had ended it meanwhile. */
export function checkIfShouldHandleRedirectResponse(): boolean {
  const url = getLinkingURL() ?? '';
  return url.startsWith(config.redirectUri) && /[?&](code|error)=/.test(url);
}
